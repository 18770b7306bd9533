/*
 * Shows the begin and end of a stay as buttons, one for the time and one for the date of each. A
 * press hands the field's description to useTimePicker, which gets the span and onChange directly.
 * Nothing is stored here, so a new time appears once the parent passes a changed span.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { TIME } from '../../../../utils/timeFormats';
import { type TimeField, useTimePicker } from '../../parts/useTimePicker';
import { dayText, type Span } from '../../records';

/**
 * The order matters: SpanFields cuts off the first row when the beginning is fixed. Each field
 * repeats its end because the picker is given the field without its row.
 */
const rows: { end: keyof Span; label: TextKey; fields: TimeField[] }[] = [
  {
    end: 'timeIn',
    label: 'RoomBedScreen.timeIn',
    fields: [
      { end: 'timeIn', mode: 'time', title: 'RoomBedScreen.selectEntryTime' },
      { end: 'timeIn', mode: 'date', title: 'RoomBedScreen.selectEntryDate' },
    ],
  },
  {
    end: 'timeOut',
    label: 'RoomBedScreen.timeOut',
    fields: [
      { end: 'timeOut', mode: 'time', title: 'RoomBedScreen.selectTimeOut' },
      { end: 'timeOut', mode: 'date', title: 'RoomBedScreen.selectDateOut' },
    ],
  },
];

type Props = {
  span: Span;
  onChange: (span: Span) => void;
  /** The beginning can't be chosen. */
  hasOnlyEnd?: boolean;
};

/** When a patient has his bed, in half hours. */
export const SpanFields = ({ span, onChange, hasOnlyEnd }: Props) => {
  const t = useText();
  const { pick, picker } = useTimePicker(span, onChange);

  // With hasOnlyEnd the slice starts at 1, which leaves just the timeOut row; otherwise it starts
  // at 0 and keeps both.
  return (
    <View style={styles.rows}>
      {rows.slice(hasOnlyEnd ? 1 : 0).map(({ end, label, fields }) => (
        <View key={end} style={styles.row}>
          <Text style={styles.label}>{t(label)}</Text>
          {fields.map((field) => {
            const time = span[end];
            const text = field.mode === 'time' ? time.format(TIME) : dayText(time);
            // The mode is enough as a key, since a row has one time field and one date field. The
            // spoken label adds the title, as the bare text doesn't tell begin from end.
            return (
              <Touchable
                key={field.mode}
                aria-label={`${t(field.title)}: ${text}`}
                onPress={() => pick(field)}
                style={[styles.field, field.mode === 'date' && styles.day]}
              >
                <Text style={styles.text}>{text}</Text>
              </Touchable>
            );
          })}
        </View>
      ))}
      {picker}
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: 12 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  label: { ...textStyles.quiet, width: normalize(64) },
  field: {
    alignItems: 'center',
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
  },
  day: { flex: 1 },
  /** Both rows in line, whatever the digits */
  text: { ...textStyles.strong, fontVariant: ['tabular-nums'] },
});
