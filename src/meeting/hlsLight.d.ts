/**
 * Gives the default export of `hls.js/light` the types of `hls.js`.
 */
declare module 'hls.js/light' {
  export { default } from 'hls.js';
}
