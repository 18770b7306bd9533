import { StyleSheet } from 'react-native';

/** The style of what fills the window, where a computer shows the rest of the app in a column */
export const wholeWindow = StyleSheet.absoluteFill;
