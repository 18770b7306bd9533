/*
 * Lets a value be chosen by turning a column of rows until it stands in the middle. Scrolling
 * reports the middle row through `onTurn`, the parent hands its decision back as `chosen`, and
 * after a render the list scrolls there if it stands elsewhere. The refs `row` and `finger` keep
 * these two directions apart, so that a scroll made by the code isn't taken for a turn. A tap or a
 * screen reader's action only calls `onTurn` and leaves the scrolling to that way back.
 */
import { selectionAsync } from 'expo-haptics';
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  type AccessibilityActionEvent,
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { Colors } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { isIOS } from '../../utils/platform';
import { textStyles } from '../texts/textStyles';
import type { WheelColumnProps } from './wheelColumnProps';

export const ROW = 40;
/** Rows above the chosen one, and below it */
export const ROUND = 2;
/** Room below the wheels for a line of text */
export const NOTE = 24;
/** A wheel that hasn't moved for so long stands still. */
const REST = 150;

export const WheelColumn = ({ label, choices, chosen, textOf, onTurn }: WheelColumnProps) => {
  const list = useRef<FlatList>(null);
  const chosenRow = choices.indexOf(chosen);
  // The row that the list was last turned or sent to, which may differ from `chosenRow` until
  // `settle` has run.
  const row = useRef(chosenRow);
  // `isDown` ends with the drag, while `hasTurned` lasts through the momentum after it, until the
  // wheel rests.
  const finger = useRef({ isDown: false, hasTurned: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Another row may be chosen than the one that stands in the middle, or it may have moved. */
  const settle = useEffectEvent(() => {
    // Scrolling during a turn would pull the wheel away from the finger.
    if (row.current === chosenRow || finger.current.hasTurned) return;
    row.current = chosenRow;
    list.current?.scrollToOffset({ offset: chosenRow * ROW });
  });
  // Has no dependency list on purpose of `settle`: it compares the rows after every render, and
  // mostly returns at once.
  useEffect(() => settle());
  useEffect(() => () => clearTimeout(timer.current), []);

  const choose = (index: number) => {
    // A step beyond either end finds no choice and does nothing.
    const choice = choices[index];
    if (choice !== undefined) onTurn(choice);
  };

  const restSoon = () => {
    clearTimeout(timer.current);
    // Each scroll event starts the wait anew, so this runs only after the last one.
    timer.current = setTimeout(() => {
      if (finger.current.isDown || !finger.current.hasTurned) return;
      finger.current.hasTurned = false;
      // Catches up on a choice of the parent's that was skipped during the turn.
      settle();
    }, REST);
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // The list also moves by itself, to where it belongs.
    if (!finger.current.hasTurned) return;
    restSoon();
    // The nearest row counts: an offset of 95 gives 2.375, so row 2. Bouncing past an end can give
    // an index without a choice.
    const index = Math.round(nativeEvent.contentOffset.y / ROW);
    const choice = choices[index];
    if (choice === undefined || index === row.current) return;
    // Noted before `onTurn`, so that `settle` has nothing to scroll when the parent accepts the
    // choice.
    row.current = index;
    // Android's wheels don't tick.
    if (isIOS()) selectionAsync().catch(() => {});
    onTurn(choice);
  };

  const act = ({ nativeEvent }: AccessibilityActionEvent) =>
    choose(chosenRow + (nativeEvent.actionName === 'increment' ? 1 : -1));

  return (
    <View
      accessible
      role="slider"
      aria-label={label}
      aria-valuetext={textOf(chosen)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={act}
      style={styles.column}
    >
      {/* A list complains of what scrolls around it, but a wheel is short and always in sight. */}
      <ScrollView.Context value={null}>
        <FlatList
          nestedScrollEnabled
          ref={list}
          data={choices}
          extraData={chosen}
          keyExtractor={String}
          renderItem={({ item, index }) => (
            <Text
              suppressHighlighting
              numberOfLines={1}
              onPress={() => choose(index)}
              style={[styles.row, item === chosen && styles.chosen]}
            >
              {textOf(item)}
            </Text>
          )}
          getItemLayout={(_, index) => ({ length: ROW, offset: index * ROW, index })}
          initialScrollIndex={chosenRow}
          snapToInterval={ROW}
          scrollEventThrottle={16}
          onScrollBeginDrag={() => {
            finger.current = { isDown: true, hasTurned: true };
          }}
          onScrollEndDrag={() => {
            finger.current.isDown = false;
            restSoon();
          }}
          onScroll={follow}
          showsVerticalScrollIndicator={false}
          importantForAccessibility="no-hide-descendants"
          contentContainerStyle={styles.rows}
        />
      </ScrollView.Context>
    </View>
  );
};

/**
 * Five rows of 40 make the column 200 high. The padding of 80 lets the first and last rows reach
 * the middle, where row `index` stands at an offset of `index * ROW`.
 */
const styles = StyleSheet.create({
  column: { flex: 1, height: ROW * (2 * ROUND + 1) },
  rows: { paddingVertical: ROW * ROUND },
  row: { ...textStyles.reading, height: ROW, lineHeight: ROW, textAlign: 'center' },
  chosen: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold },
});
