import { StyleSheet, type ViewStyle } from 'react-native';

/** The style of what fills the window, where a computer shows the rest of the app in a column */
export const wholeWindow = StyleSheet.absoluteFill;

/** The style of a strip across the window, whose content stays in line with the rest of the app */
export const wholeWidth = (padding = 0): ViewStyle => ({ paddingHorizontal: padding });
