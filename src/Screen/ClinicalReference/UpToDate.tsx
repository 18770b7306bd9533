/*
 * Search page with a field and one list beneath it. While there is a keyword, the list mixes
 * suggestions with terms looked up before; otherwise it shows the earlier terms alone. Picking a
 * term from either stores it and opens its results, and stored terms can be deleted.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet } from 'react-native';
import { SearchField } from '../../Components/forms/SearchField';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { Loaded } from '../../Components/lists/Loaded';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { getColor } from '../../utils/colors';
import { useSearchText } from '../../utils/useSearchText';
import { windowWidth } from '../../utils/window';
import { TermRow } from './parts/TermRow';
import { recentTerms, useSuggestedTerms } from './queries';
import { sortTerms } from './records';

/** The way into the clinical reference: suggestions for what is typed, or what was looked up before. */
export default function UpToDate() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const [text, setText] = useState('');
  const [recent, setRecent] = useState<string[]>([]);
  // Derived from `text` for searching. It is this and not `text` that decides which of the two
  // lists is shown.
  const keyword = useSearchText(text);
  const suggested = useSuggestedTerms(keyword);

  useFocusEffect(
    useCallback(() => {
      // Read at every focus and not just on mounting, because the screen stays mounted beneath the
      // results: a term picked a moment ago is there on coming back.
      void recentTerms.read().then((terms) => terms.length && setRecent(terms));
    }, []),
  );

  // Storing isn't waited for, so the results open at once.
  const pick = (term: string) => {
    void recentTerms.add(term);
    navigate('UTDSearchResult', { searchKeyword: term });
  };
  // Removing resolves to the terms that are left, which go straight into the state, so the row
  // disappears without another read.
  const remove = (term: string) => void recentTerms.remove(term).then(setRecent);
  // Used for both lists. A suggestion can be deleted just if it is also among the recent terms,
  // since there is nothing stored to remove otherwise.
  const rowOf = (term: string) => (
    <TermRow
      key={term}
      term={term}
      onPick={pick}
      onDelete={recent.includes(term) ? remove : undefined}
    />
  );

  // Taps are let through while the keyboard is up; otherwise the first tap on a term would merely
  // close it.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showBorder={false}
        LeftComponents={
          <Image
            source={Images.UP_TO_DATE_TEXT}
            alt="Clinical Reference"
            resizeMode="contain"
            style={styles.title}
          />
        }
      />
      <SearchField
        autoFocus
        placeholder={t('common.enterKeyword')}
        text={text}
        onChange={setText}
        style={styles.search}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
        {keyword ? (
          <Loaded isPart query={suggested} spinner={spinner} empty={<EmptyList />}>
            {(terms) => sortTerms(recent, terms).map(rowOf)}
          </Loaded>
        ) : (
          recent.filter(Boolean).map(rowOf)
        )}
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginVertical: 12 },
  title: { height: 40, width: windowWidth * 0.7 },
  list: { paddingBottom: 24, paddingHorizontal: 16 },
  spinner: { marginTop: 100 },
});

/**
 * Has to stay below `styles`, which it reads as soon as the module loads; placed above, it would
 * throw. The component may use it earlier in the text because it runs later.
 */
const spinner = <ActivityIndicator color={getColor('main-color')} style={styles.spinner} />;
