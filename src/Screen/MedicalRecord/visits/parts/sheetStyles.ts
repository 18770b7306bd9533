/*
 * Styles shared by sheets that list choices: the sheet's height, its rows and their marks.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../../../utils/colors';

export const sheetStyles = StyleSheet.create({
  half: { height: '50%' },
  row: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1 },
  mark: { height: 24, width: 24 },
});
