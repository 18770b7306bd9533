/*
 * Lists rows as radio buttons in a dialog, marks the chosen one with colour and a tick, and
 * reports a press before closing. The rows come straight from the caller or from a query's data.
 * While the list is empty, a given query is handed to Loaded, which gets the empty element to
 * show; without a query that element shows at once. The FlatList scrolls by itself, so DialogBox
 * is told not to wrap it in a ScrollView.
 */
import type { ReactElement } from 'react';
import { FlatList, Image, StyleSheet, Text } from 'react-native';
import { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';
import { EmptyList } from '../lists/EmptyList';
import { Loaded, type Loading } from '../lists/Loaded';
import { PressableRow } from '../lists/PressableRow';
import { textStyles } from '../texts/textStyles';
import { DialogBox } from './DialogBox';

type Props<Row> = {
  visible: boolean;
  onClose: () => void;
  label: string;
  /**
   * Takes precedence over the query's data. With neither of them the list is empty.
   */
  rows?: readonly Row[];
  /** Where the rows come from, when they have to be loaded */
  query?: Loading<readonly Row[]>;
  empty?: ReactElement;
  textOf: (row: Row) => string;
  /**
   * Compared by id, so a row that was loaded anew still counts as the same one.
   */
  chosen?: Row;
  onChoose: (row: Row) => void;
};

/** Asks for one of a few things; the choice closes it. */
export const ChoiceDialog = <Row extends { id: number }>({
  visible,
  onClose,
  label,
  query,
  rows = query?.data ?? [],
  empty = <EmptyList />,
  textOf,
  chosen,
  onChoose,
}: Props<Row>) => (
  <DialogBox
    visible={visible}
    onClose={onClose}
    label={label}
    role="radiogroup"
    ownScroll
    style={styles.box}
  >
    <FlatList
      data={rows}
      keyExtractor={({ id }) => String(id)}
      ListEmptyComponent={
        query ? (
          <Loaded isPart query={query}>
            {() => empty}
          </Loaded>
        ) : (
          empty
        )
      }
      renderItem={({ item }) => {
        // With nothing chosen the right side is undefined, which equals no numeric id, so no row
        // is marked.
        const isChosen = item.id === chosen?.id;
        return (
          <PressableRow
            role="radio"
            aria-checked={isChosen}
            onPress={() => {
              // Both calls run in the same press, and the dialog doesn't wait for work that
              // onChoose starts.
              onChoose(item);
              onClose();
            }}
            style={[styles.row, isChosen && styles.chosen]}
          >
            <Text style={[styles.text, isChosen && styles.chosenText]}>{textOf(item)}</Text>
            {isChosen ? <Image source={Images.TICK_BLUE_2} style={styles.tick} /> : null}
          </PressableRow>
        );
      }}
    />
  </DialogBox>
);

const styles = StyleSheet.create({
  box: { padding: 0 },
  row: { borderBottomColor: Colors.gray_315, borderBottomWidth: StyleSheet.hairlineWidth },
  chosen: { backgroundColor: Colors.primary_50 },
  text: { ...textStyles.text, flex: 1 },
  chosenText: { color: Colors.blue_primary },
  tick: { height: 20, resizeMode: 'contain', width: 20 },
});
