/*
 * Common look of the patient form's fields; `filled` must come after `box` in a style list, as the
 * later border colour wins.
 */
import { StyleSheet } from 'react-native';
import { formStyles } from '../../../Components/forms/FormField';
import { Colors } from '../../../utils/colors';

export const fieldStyles = StyleSheet.create({
  box: { ...formStyles.box, borderColor: Colors.gray_370, height: 56 },
  filled: { borderColor: Colors.blue_1 },
  text: formStyles.text,
});
