/** The larger build: the plain one can't derive a key from a password. */
export { default as sodium } from 'libsodium-wrappers-sumo';
