import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '../../../Components/forms/SearchField';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

type Props = {
  hint: TextKey;
  text: string;
  onChange: (text: string) => void;
  children?: ReactNode;
};

/** Looks for something in the list below it. */
export const SearchRow = ({ hint, text, onChange, children }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <SearchField placeholder={t(hint)} text={text} onChange={onChange} style={styles.field} />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, padding: 16 },
  field: { flex: 1 },
});
