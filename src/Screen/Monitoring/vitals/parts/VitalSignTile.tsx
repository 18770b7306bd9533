import { StyleSheet, Text, View } from 'react-native';
import type { StatHistory } from '../../../../api/records/monitoring';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Card } from '../../../../Components/frame/Card';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { getColor } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { DAY } from '../../../../utils/timeFormats';
import { useHospitalToday } from '../../../../utils/useHospitalToday';
import {
  alarmOf,
  firstRange,
  latestReading,
  measuredAtText,
  readingText,
  type VitalSign,
} from '../records';

const NONE = '--';

/** The times come after the values, and mustn't push down what stands below. */
const KEEPS_ITS_LINE = ' ';

type Props = {
  item: VitalSign;
  /** Of all signs in the days that `firstRange` names */
  readings?: StatHistory[];
  onOpen: () => void;
  onAdd: () => void;
};

/**
 * The latest value of a sign and its time, marked beyond the plan's thresholds, with a way to its
 * history and one to add the next.
 */
export const VitalSignTile = ({ item, readings, onOpen, onAdd }: Props) => {
  const t = useText();
  const { name, value, unit, stat } = item;
  const alarm = alarmOf(value, stat);
  const latest = latestReading(item, readings);
  const firstDay = localTime(firstRange(useHospitalToday()).Start).format(DAY);
  const timeText = () => {
    if (latest === undefined) return '';
    return latest
      ? measuredAtText(latest.created_at)
      : t('CareplanParticipatingDetail.VitalSign.before', { day: firstDay });
  };
  return (
    <View style={styles.tile}>
      <Card onPress={onOpen}>
        <Text style={styles.name}>{name || NONE}</Text>
        <Text style={[styles.value, alarm && { color: alarm.color }]}>
          {value ? readingText(value) : NONE}
          {alarm ? ` ${alarm.sign}` : null}
        </Text>
        <Text style={textStyles.quiet}>
          {unit || NONE}
          {alarm ? ` · ${t(alarm.tx)}` : null}
        </Text>
        <Text style={textStyles.quiet}>{timeText() || KEEPS_ITS_LINE}</Text>
      </Card>
      <IconButton
        icon={Images.ADD_BLUE}
        label={`${t('common.add')}: ${name}`}
        onPress={onAdd}
        style={styles.add}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  /** Two side by side, unless the window is too narrow for a whole blood pressure. */
  tile: { flexBasis: '50%', minWidth: 150, padding: 6 },
  name: { ...textStyles.strong, marginRight: 28 },
  value: { ...textStyles.large, color: getColor('main-color') },
  add: { height: 44, position: 'absolute', right: 10, top: 10, width: 44 },
});
