/*
 * Draws one item as a row that a tap turns on or off, as a checkbox or, with `hasSwitch`, as a
 * switch. It keeps no state of its own: whether the item is on, how saving goes and both handlers
 * come in as props. While `state` is `saving`, the row can't be pressed and its mark is faded, so
 * another tap can't get in between. When it is `failed`, a line below offers to try again through
 * `onRetry`.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../../../Components/buttons/TextButton';
import { Card } from '../../../Components/frame/Card';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors, getColor } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import type { MonitorTick } from '../useMonitorTicks';

/**
 * `text` is a second line under the title; null, undefined and an empty text all leave it out.
 */
type Props = MonitorTick & {
  title: string;
  text?: string | null;
  hasSwitch?: boolean;
};

/** One thing that can be watched, with the tick or switch that says whether it is. */
export const MonitorRow = ({
  title,
  text,
  isMonitored,
  state,
  hasSwitch,
  onToggle,
  onRetry,
}: Props) => (
  <Card style={styles.card}>
    <Pressable
      role={hasSwitch ? 'switch' : 'checkbox'}
      aria-checked={isMonitored}
      aria-busy={state === 'saving'}
      aria-label={title}
      disabled={state === 'saving'}
      onPress={onToggle}
      style={styles.line}
    >
      <View style={styles.texts}>
        <Text style={textStyles.strong}>{title}</Text>
        {text ? <Text style={textStyles.text}>{text}</Text> : null}
      </View>
      {hasSwitch ? (
        <View
          style={[styles.switch, isMonitored && styles.on, state === 'saving' && styles.saving]}
        >
          <View style={styles.knob} />
        </View>
      ) : (
        <Image
          source={isMonitored ? Images.SQUARE_CHECKED : Images.SQUARE_CHECK}
          style={[styles.box, state === 'saving' && styles.saving]}
        />
      )}
    </Pressable>
    {state === 'failed' ? (
      <View style={styles.line}>
        <TranslatedText tx="SettingParameter.notSaved" style={styles.failed} />
        <TextButton tx="common.reload" onPress={onRetry} />
      </View>
    ) : null}
  </Card>
);

/**
 * The knob of 20 and a padding of 2 above and below make the switch 24 high, twice its radius, so
 * its ends are round. `on` moves the knob to the right by aligning it to the end.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 12, paddingVertical: 10 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 4 },
  box: { height: 24, width: 24 },
  switch: { backgroundColor: Colors.gray_350, borderRadius: 12, padding: 2, width: 44 },
  on: { alignItems: 'flex-end', backgroundColor: getColor('main-color') },
  knob: { backgroundColor: Colors.white, borderRadius: 10, height: 20, width: 20 },
  saving: { opacity: 0.4 },
  failed: { color: getColor('danger'), flex: 1, fontFamily: FontPicker.bold },
});
