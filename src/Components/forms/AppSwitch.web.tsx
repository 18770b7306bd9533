import { StyleSheet, Switch, type SwitchProps } from 'react-native';
import { Colors } from '../../utils/colors';

/** While the switch is on, the thumb takes its colour from a property that phones don't know. */
const inBrowsers = { activeThumbColor: Colors.white };

type Props = Omit<SwitchProps, 'trackColor' | 'thumbColor'>;

/** A switch in the app's colours. The frame takes in the thumb, which is higher than its track. */
export const AppSwitch = ({ style, ...props }: Props) => {
  const color = props.value ? Colors.blue_primary : Colors.gray_300;
  return (
    <Switch
      trackColor={{ false: color, true: color }}
      thumbColor={Colors.white}
      {...inBrowsers}
      {...props}
      style={[styles.frame, { backgroundColor: color, borderColor: color }, style]}
    />
  );
};

const styles = StyleSheet.create({
  frame: { borderRadius: 99, borderWidth: 2, boxSizing: 'content-box', height: 24 },
});
