/*
 * Shows the beginning and end of a span as four fields, a day and a time for each end, and opens a
 * picker for the pressed one. It keeps no times itself: they come in as `span`, and the picker
 * reports a new span through `onChange`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { FormField, formStyles } from '../../../../Components/forms/FormField';
import { Images } from '../../../../Image/Images';
import { TIME } from '../../../../utils/timeFormats';
import { type TimeField, useTimePicker } from '../../parts/useTimePicker';
import { dayText, type Span } from '../../records';

/**
 * `end` names the moment in the span and `mode` the part of it, so two rows share each moment. The
 * labels also serve as React keys and must differ from each other.
 */
const fields: (TimeField & { label: string })[] = [
  { label: 'Ngày vào viện', end: 'timeIn', mode: 'date', title: 'RoomBedScreen.selectEntryDate' },
  { label: 'Giờ vào viện', end: 'timeIn', mode: 'time', title: 'RoomBedScreen.selectEntryTime' },
  { label: 'Ngày ra viện', end: 'timeOut', mode: 'date', title: 'RoomBedScreen.selectDateOut' },
  { label: 'Giờ ra viện', end: 'timeOut', mode: 'time', title: 'RoomBedScreen.selectTimeOut' },
];

type Props = { span: Span; onChange: (span: Span) => void };

/** When a patient comes and leaves, each part of it by its name. */
export const TimesFields = ({ span, onChange }: Props) => {
  // One picker serves all four fields: `pick` tells it which field is meant, and `picker` is what
  // it renders, placed once below them.
  const { pick, picker } = useTimePicker(span, onChange);
  return (
    <View>
      {fields.map((field) => {
        const isDay = field.mode === 'date';
        // A `timeIn` of 5 May, 08:30 gives its day in the first row and its time in the second;
        // neither row stores a part by itself.
        const text = isDay ? dayText(span[field.end]) : span[field.end].format(TIME);
        return (
          <FormField key={field.label} title={field.label}>
            <Touchable
              aria-label={`${field.label}: ${text}`}
              onPress={() => pick(field)}
              style={[formStyles.box, styles.box]}
            >
              <Text style={[formStyles.text, styles.value]}>{text}</Text>
              {isDay ? <Image source={Images.CALENDAR_4} style={styles.icon} /> : null}
            </Touchable>
          </FormField>
        );
      })}
      {picker}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 12, minHeight: 48 },
  value: { flex: 1 },
  icon: { height: 20, width: 20 },
});
