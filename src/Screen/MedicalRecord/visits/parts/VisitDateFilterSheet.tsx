/*
 * Lets the user choose the two edges of the examination period in a bottom sheet. Edits are kept
 * apart from the span given by the parent and laid over it for display, so an edge that wasn't
 * edited follows the parent's value. Pressing an edge opens the date and time dialog for it, and
 * confirming there changes only the local edits. They reach the parent when the save button is
 * pressed and the edges are in order.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { DateTimeDialog } from '../../../../Components/dialogs/DateTimeDialog';
import { textStyles } from '../../../../Components/texts/textStyles';
import { alert } from '../../../../utils/alert';
import { Colors } from '../../../../utils/colors';
import { fromWheel, toWheel } from '../../../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import type { Span } from '../records';

/**
 * `as const` keeps the first items as the literal keys of `Span`, so that they can index `chosen`
 * and be given to `pick`.
 */
const edges = [
  ['from', 'Từ ngày'],
  ['to', 'Đến ngày'],
] as const;

type Props = {
  span: Span;
  visible: boolean;
  /** Gets the edges that were chosen. */
  onSave: (edited: Partial<Span>) => void;
  /**
   * Saving doesn't call this; a parent that wants the sheet gone after a save hides it in
   * `onSave`.
   */
  onClose: () => void;
};

/** What was chosen but not saved is there again when the sheet is opened the next time. */
export const VisitDateFilterSheet = ({ span, visible, onSave, onClose }: Props) => {
  // Holds only edges that differ from the parent's. It outlives closing only while the parent
  // keeps this component mounted and switches `visible`.
  const [edited, edit] = useState<Partial<Span>>({});
  // The edits come last so that they win over the span.
  const chosen = { ...span, ...edited };
  // The edge whose dialog is open; undefined means that no dialog is shown.
  const [picked, pick] = useState<keyof Span>();

  const save = () => {
    // Equal times pass, as only a later start is refused. After a refusal the edits stay, to be
    // corrected.
    if (chosen.from.isAfter(chosen.to))
      alert('Thông báo', 'Ngày bắt đầu cần nhỏ hơn ngày kết thúc');
    else onSave(edited);
  };

  return (
    <BottomSheet hasTitle visible={visible} onClose={onClose} label="Bộ lọc">
      <View style={styles.body}>
        <Text style={textStyles.heading}>Ngày khám</Text>
        <View style={styles.edges}>
          {edges.map(([edge, label]) => (
            <Touchable key={edge} onPress={() => pick(edge)} style={styles.edge}>
              <Text style={textStyles.quiet}>{label}</Text>
              <Text style={textStyles.text}>{chosen[edge].format(TIME_AND_DAY)}</Text>
            </Touchable>
          ))}
        </View>
        <PrimaryButton text="Lưu" onPress={save} />
      </View>
      {picked ? (
        <DateTimeDialog
          title="Chọn thời gian"
          mode="datetime"
          value={toWheel(chosen[picked])}
          onConfirm={(time) => {
            // Until another end is chosen, it goes on to each new day.
            const others = picked === 'from' ? edited : chosen;
            // Choosing the start stores `{ from }` and leaves an untouched end to the span.
            // Choosing the end stores both, so the start shown at that moment is fixed too and no
            // longer follows the span.
            edit({ ...others, [picked]: fromWheel(time) });
            pick(undefined);
          }}
          onClose={() => pick(undefined)}
        />
      ) : null}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  body: { gap: 16, padding: 16 },
  edges: { flexDirection: 'row', gap: 12 },
  edge: {
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    gap: 4,
    padding: 12,
  },
});
