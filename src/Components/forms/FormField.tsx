/*
 * Stacks a label on whatever field it is given, and holds the frame, text style and placeholder
 * colour that the form's fields share, so that a change here shows in all of those that use them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { textStyles } from '../texts/textStyles';
import { FieldLabel } from './FieldLabel';

/**
 * Without a title, or with an empty one, there is no label, so `isActive` and `isRequired` then
 * show nowhere.
 */
type Props = { title?: string; isActive?: boolean; isRequired?: boolean; children: ReactNode };

/** A label above a box of a form. */
export const FormField = ({ title, children, ...label }: Props) => (
  <View>
    {title ? <FieldLabel text={title} {...label} /> : null}
    {children}
  </View>
);

export const formStyles = StyleSheet.create({
  box: { borderColor: Colors.gray_300, borderRadius: 16, borderWidth: 1, paddingHorizontal: 16 },
  text: { ...textStyles.field, color: Colors.gray_600, fontFamily: FontPicker.bold },
});

export const PLACEHOLDER_COLOR = Colors.gray_400;
