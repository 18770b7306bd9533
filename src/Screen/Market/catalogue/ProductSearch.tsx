/*
 * Takes a keyword, typed or picked from the recent searches, and opens the list of results with
 * it. Both ways go through `search`, which also records the text. The recent searches live in a
 * store outside the screen; the state here is a copy that is read again on focus and replaced
 * after a deletion.
 */
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { CartAndAccount } from '../parts/MarketButtons';
import type { MarketParams } from '../routes';
import { SearchBarInput } from './parts/SearchBarInput';
import { recentSearches } from './recentSearches';

export default function ProductSearch() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<MarketParams, 'SearchDetail'>>();
  // The route may come without params; the field then starts empty. Later changes of the params
  // don't reach it, as this is just the initial value.
  const [keyword, setKeyword] = useState(params?.keyword ?? '');
  const [recent, setRecent] = useState<string[]>([]);

  // `useCallback` keeps the effect the same between renders; otherwise it would read the store
  // again after every `setRecent`. The braces matter too: a focus effect may return a cleanup
  // function, but not a promise.
  useFocusEffect(
    useCallback(() => {
      void recentSearches.read().then(setRecent);
    }, []),
  );

  // Navigation doesn't wait for the text to be stored. The list here catches up when the screen
  // gets the focus again.
  const search = (text: string) => {
    void recentSearches.add(text);
    navigate('SearchProduct', { keyword: text });
  };

  // The text serves as the key of its row, so the list must not hold the same text twice. Taps are
  // handled while the keyboard is open, so a row reacts to the first one.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('common.search')} RightComponents={<CartAndAccount />} />
      <SearchBarInput
        keyword={keyword}
        onTextChange={setKeyword}
        onPress={() => search(keyword)}
        placeholder={t('Market.search.searchPlaceholder')}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
        {recent.length ? (
          <TranslatedText role="heading" tx="Market.search.history" style={styles.title} />
        ) : null}
        {recent.filter(Boolean).map((text) => (
          <View key={text} style={styles.row}>
            <Touchable onPress={() => search(text)} style={styles.search}>
              <Text numberOfLines={1} style={textStyles.text}>
                {text}
              </Text>
            </Touchable>
            <IconButton
              icon={Images.DELETE_CIRCLE}
              label={`${t('common.delete')}: ${text}`}
              onPress={() => void recentSearches.remove(text).then(setRecent)}
            />
          </View>
        ))}
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24, paddingHorizontal: 16 },
  title: { ...textStyles.heading, paddingBottom: 8 },
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.gray_300,
    flexDirection: 'row',
  },
  search: { flex: 1, justifyContent: 'center', minHeight: 48 },
});
