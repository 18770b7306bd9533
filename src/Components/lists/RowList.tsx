import { LegendList, type LegendListProps, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, type Ref, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { height_screen } from '../../utils/window';
import { distinctRows } from './distinctRows';

type Props<Row> = Omit<
  LegendListProps<Row>,
  'children' | 'contentContainerStyle' | 'data' | 'extraData' | 'recycleItems' | 'renderItem'
> & {
  ref?: Ref<LegendListRef>;
  rows: Row[];
  keyExtractor: (row: Row, index: number) => string;
  /** `former` is the row above it. */
  renderRow: (row: Row, index: number, former?: Row) => ReactElement | null;
  header?: ReactElement | null;
  /** Stands in the place of the rows when there are none. */
  empty?: ReactElement | null;
  contentStyle?: StyleProp<ViewStyle>;
};

/**
 * The list takes each side by itself. One without any room above its header would keep the rows in
 * place when the header comes later than they: nobody would see it.
 */
const sidesOf = (style: StyleProp<ViewStyle>): ViewStyle => {
  const { padding, paddingHorizontal, paddingVertical, ...rest } = StyleSheet.flatten(style) ?? {};
  const beside = paddingHorizontal ?? padding;
  const above = paddingVertical ?? padding;
  return {
    paddingLeft: beside,
    paddingRight: beside,
    paddingBottom: above,
    paddingTop: above || StyleSheet.hairlineWidth,
    ...rest,
  };
};

/**
 * Draws the rows near the screen, in their order. None of them ever becomes another one, so a
 * second tap can't reach a row that it wasn't meant for.
 */
export const RowList = <Row,>({
  rows,
  keyExtractor,
  renderRow,
  header,
  empty,
  contentStyle,
  style,
  ...options
}: Props<Row>) => {
  const data = useMemo(() => distinctRows(rows, keyExtractor), [rows, keyExtractor]);
  return (
    <LegendList<Row>
      data={data}
      keyExtractor={keyExtractor}
      renderItem={({ item, index }) => renderRow(item, index, data[index - 1])}
      // What the rows show besides their records is known to this function alone.
      extraData={renderRow}
      recycleItems={false}
      // Who has searched taps what he was looking for once, though the keyboard is still there.
      keyboardShouldPersistTaps="handled"
      // A quick thumb sees no gaps.
      drawDistance={height_screen}
      ListHeaderComponent={header && <View>{header}</View>}
      ListEmptyComponent={empty && <View>{empty}</View>}
      contentContainerStyle={sidesOf(contentStyle)}
      style={[styles.list, style]}
      {...options}
    />
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
