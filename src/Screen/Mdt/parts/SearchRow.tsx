/*
 * Keeps the typed text in local state and reports to onSearch only the words that useSearchText
 * derives from it with a typing pause. Other controls can stand beside the field as children.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '../../../Components/forms/SearchField';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useSearchText } from '../../../utils/useSearchText';

const TYPING_PAUSE = 300;

type Props = {
  hint: TextKey;
  onSearch: (words: string) => void;
  children?: ReactNode;
};

/** Searches the list below it, which isn't rendered again for each letter. */
export const SearchRow = ({ hint, onSearch, children }: Props) => {
  const t = useText();
  const [text, setText] = useState('');
  const words = useSearchText(text, TYPING_PAUSE);
  // Calls the parent's latest onSearch, yet a new function from the parent doesn't start a search
  // by itself.
  const search = useEffectEvent(onSearch);
  // Runs on mount too, so the parent receives the initial words before anything is typed.
  useEffect(() => search(words), [words]);
  return (
    <View style={styles.row}>
      <SearchField placeholder={t(hint)} text={text} onChange={setText} style={styles.field} />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, padding: 16 },
  field: { flex: 1 },
});
