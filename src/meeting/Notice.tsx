/*
 * Draws a translated text in a yellow box, with `children` such as a button below it. The `alert`
 * role has screen readers announce it at once.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { textStyles } from '../Components/texts/textStyles';
import type { TextKey, TextValues } from '../i18n/textKey';
import { getColor } from '../utils/colors';

/**
 * Everything but `children` is handed on to `TranslatedText` as it is.
 */
type Props = { tx: TextKey; option?: TextValues; children?: ReactNode };

/** Something about the room that the doctor has to know now. */
export const Notice = ({ children, ...text }: Props) => (
  <View role="alert" style={styles.notice}>
    <TranslatedText {...text} style={textStyles.text} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  notice: {
    backgroundColor: getColor('yellow-bg'),
    borderRadius: 12,
    gap: 12,
    margin: 8,
    padding: 16,
  },
});
