import { StyleSheet, Switch, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { numberWithCommas } from '../../../../utils/numbers';
import { Card } from '../../parts/Card';

type Props = { points: number; isOn: boolean; onSwitch: (isOn: boolean) => void };

export const PointSwitch = ({ points, isOn, onSwitch }: Props) => {
  const t = useText();
  const label = t('Market.payment.pointCanUse', { pointCanUse: numberWithCommas(points) });
  return (
    <Card title="Market.payment.credit">
      <View style={styles.row}>
        <Text style={styles.text}>{label}</Text>
        <Switch
          aria-label={label}
          value={isOn}
          onValueChange={onSwitch}
          trackColor={{ false: Colors.gray_300, true: Colors.blue_primary }}
          thumbColor={Colors.white}
          {...{ activeThumbColor: Colors.white }}
        />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  text: {
    color: Colors.gray_700,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
});
