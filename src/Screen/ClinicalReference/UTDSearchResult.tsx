/*
 * Lists the topics found for a keyword, page by page. The keyword comes with the route and doubles
 * as the title; `useFoundTopics` supplies the pages and `PagedList` draws a row for each result.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { ResultRow } from './parts/ResultRow';
import { useFoundTopics } from './queries';
import type { ClinicalReferenceParams } from './routes';

export default function UTDSearchResult() {
  const { searchKeyword } =
    useRoute<RouteProp<ClinicalReferenceParams, 'UTDSearchResult'>>().params;
  const results = useFoundTopics(searchKeyword);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={searchKeyword} />
      <PagedList
        pages={results}
        renderRow={(result) => <ResultRow result={result} />}
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

/**
 * Leaves room below the last row at the end of the list.
 */
const styles = StyleSheet.create({ list: { paddingBottom: 75 } });
