import { StyleSheet, Text } from 'react-native';
import { colors } from '../../../../chat-kit/root/theme';
import { FontPicker } from '../../../../Image/FontPicker';

/** Whom or what a sheet is about */
export const SheetTitle = ({ title, details }: { title: string; details: string }) => (
  <>
    <Text role="heading" numberOfLines={1} style={[styles.title, { color: colors.black }]}>
      {title}
    </Text>
    <Text numberOfLines={1} style={[styles.details, { color: colors.grey }]}>
      {details}
    </Text>
  </>
);

const styles = StyleSheet.create({
  title: { fontFamily: FontPicker.Inter.bold, fontSize: 16, textAlign: 'center' },
  details: { fontFamily: FontPicker.normal, fontSize: 13, marginTop: -8, textAlign: 'center' },
});
