export { default as sodium } from 'react-native-libsodium';
