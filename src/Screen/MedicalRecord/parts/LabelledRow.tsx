import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { wordsOf } from '../records';
import { Markup } from './Markup';

type Props = {
  title: string;
  value?: string | number | null;
  isHtml?: boolean;
  /** The value stands under its title. */
  isBelow?: boolean;
  /** In place of a text */
  children?: ReactNode;
};

export const LabelledRow = ({ title, value, isHtml, isBelow = isHtml, children }: Props) => (
  <View style={isBelow ? styles.below : styles.beside}>
    <Text style={textStyles.strong}>{title.replace(/:?\s*$/, ':')}</Text>
    {value && isHtml ? <Markup html={String(value)} /> : null}
    {value && !isHtml ? (
      <Text selectable style={[textStyles.text, !isBelow && styles.rest]}>
        {wordsOf(value)}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  below: { gap: 4 },
  beside: { alignItems: 'baseline', flexDirection: 'row', gap: 6 },
  rest: { flex: 1 },
});
