/*
 * Puts a paged list below a header with a back button and a search field. It keeps no state: the
 * typed text goes up to the caller, who answers with other `pages`, and the list's own props pass
 * through unchanged.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Colors } from '../../../utils/colors';

/**
 * Taken from `PagedList` itself, so the types follow it. One `Row` ties the pages, the keys and
 * the rendered rows together.
 */
type ListProps<Row> = Pick<
  ComponentProps<typeof PagedList<Row>>,
  'pages' | 'keyOf' | 'renderRow' | 'emptyComponent'
>;

type Props<Row> = ListProps<Row> & {
  title: string;
  onTextChange: (text: string) => void;
  /** The rows are cards on a grey ground. */
  hasCards?: boolean;
};

/** A searchable list below its header. */
export const ExploreList = <Row,>({ title, onTextChange, hasCards, ...list }: Props<Row>) => (
  <ScreenFrame>
    <HeaderCustom showBack showSearch title={title} onTextChange={onTextChange} />
    <View style={[styles.list, hasCards && styles.ground]}>
      <PagedList {...list} contentStyle={hasCards ? styles.cards : styles.rows} />
    </View>
  </ScreenFrame>
);

/**
 * A `PlaceCard` brings its own margin of 16 below, so `cards` only adds the 16 above the first
 * one; plain rows get the same small space at both ends.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  ground: { backgroundColor: Colors.gray_100 },
  cards: { paddingTop: 16 },
  rows: { paddingVertical: 8 },
});
