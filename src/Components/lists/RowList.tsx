import { LegendList, type LegendListProps, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, type Ref, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { height_screen } from '../../utils/window';
import { ContainedRow } from './ContainedRow';
import { distinctRows } from './distinctRows';
import { tapsBesideKeyboard } from './keyboardInList';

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
 * The list reads only the padding of single sides, not `padding` or `paddingHorizontal`. The top
 * needs at least a hairline: without one, a header that comes after the rows is added above the
 * visible area and nobody sees it.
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
 * A list that draws only the rows near the screen. Row views aren't recycled: a second tap could
 * hit the view when it already shows another row.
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
      renderItem={({ item, index }) => (
        <ContainedRow>{() => renderRow(item, index, data[index - 1])}</ContainedRow>
      )}
      // `renderRow` is new on each render, so rows are redrawn when anything that they close over
      // has changed.
      extraData={renderRow}
      recycleItems={false}
      {...tapsBesideKeyboard}
      // One extra screen of rows, so that fast scrolling shows no gaps.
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
