import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Colors, getColor } from '../../utils/colors';
import { normalize } from '../../utils/normalize';

type Props = { title?: string; isActive?: boolean; isRequired?: boolean; children: ReactNode };

/** A label above a box of the care-plan and topic forms. */
export const FormField = ({ title, isActive = true, isRequired, children }: Props) => (
  <View>
    {title ? (
      <Text style={[styles.label, !isActive && styles.inactive]}>
        {title}
        {isRequired ? <Text style={styles.star}> *</Text> : null}
      </Text>
    ) : null}
    {children}
  </View>
);

export const formStyles = StyleSheet.create({
  box: { borderColor: Colors.gray_300, borderRadius: 16, borderWidth: 1, paddingHorizontal: 16 },
  text: { color: Colors.gray_600, fontFamily: FontPicker.Inter.medium, fontSize: normalize(16) },
});

export const PLACEHOLDER_COLOR = Colors.gray_400;

const styles = StyleSheet.create({
  label: {
    color: Colors.gray_600,
    fontFamily: FontPicker.Inter.medium,
    fontSize: normalize(14),
    lineHeight: normalize(20),
    marginBottom: 8,
  },
  inactive: { color: PLACEHOLDER_COLOR },
  star: { color: getColor('danger') },
});
