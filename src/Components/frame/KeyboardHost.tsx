export { KeyboardProvider as KeyboardHost } from 'react-native-keyboard-controller';
