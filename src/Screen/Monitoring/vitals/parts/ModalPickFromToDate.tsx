import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CancelButton } from '../../../../Components/buttons/CancelButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { DateTimeWheel } from '../../../../Components/forms/DateTimeWheel';
import { textStyles } from '../../../../Components/texts/textStyles';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors, getColor } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { isTurnedRound, type Range } from '../records';

type Props = {
  visible: boolean;
  onClose: () => void;
  currentPickDate: Range;
  setCurrentPickDate: (range: Range) => void;
};

const tabs = [
  ['Start', 'Từ ngày'],
  ['End', 'Đến ngày'],
] as const;

export const ModalPickFromToDate = ({ visible, onClose, ...given }: Props) => (
  <BottomSheet visible={visible} onClose={onClose} label="Chọn khoảng thời gian">
    <RangeForm onClose={onClose} {...given} />
  </BottomSheet>
);

const RangeForm = ({ onClose, currentPickDate, setCurrentPickDate }: Omit<Props, 'visible'>) => {
  const [range, setRange] = useState(currentPickDate);
  const [edge, setEdge] = useState<keyof Range>('Start');
  const isWrong = isTurnedRound(range);

  const accept = () => {
    setCurrentPickDate(range);
    onClose();
  };

  return (
    <View>
      {isWrong ? (
        <Text role="alert" style={styles.error}>
          Từ ngày phải trước đến ngày
        </Text>
      ) : null}
      <View role="tablist" style={styles.tabs}>
        {tabs.map(([name, title]) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={name === edge}
            onPress={() => setEdge(name)}
            style={[styles.tab, name === edge && styles.active]}
          >
            <Text style={[textStyles.text, name === edge && styles.activeTitle]}>{title}</Text>
            <Text style={textStyles.heading}>{localTime(range[name]).format('DD/MM/YYYY')}</Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.body}>
        <DateTimeWheel
          key={edge}
          mode="date"
          value={range[edge]}
          onChange={(day) => setRange({ ...range, [edge]: day })}
          label={edge === 'Start' ? 'Từ ngày' : 'Đến ngày'}
        />
        <PrimaryButton text="Chọn khoảng thời gian" disabled={isWrong} onPress={accept} />
        <CancelButton tx="SetupWorkingTimeSlot.cancel" onPress={onClose} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  error: {
    backgroundColor: getColor('danger'),
    color: Colors.white,
    fontFamily: FontPicker.normal,
    padding: 12,
    textAlign: 'center',
  },
  tabs: { backgroundColor: Colors.gray_light, flexDirection: 'row' },
  tab: { alignItems: 'center', flex: 1, gap: 4, padding: 12 },
  active: { backgroundColor: Colors.white },
  activeTitle: { fontFamily: FontPicker.Inter.semiBold },
  body: { gap: 8, padding: 16 },
});
