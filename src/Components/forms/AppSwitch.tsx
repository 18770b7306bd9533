/*
 * Passes its props on to the platform's switch; the type leaves out both colours, so the spread
 * after them can't replace them.
 */
import { Switch, type SwitchProps } from 'react-native';
import { Colors } from '../../utils/colors';

type Props = Omit<SwitchProps, 'trackColor' | 'thumbColor'>;

/** A switch in the app's colours */
export const AppSwitch = (props: Props) => (
  <Switch
    trackColor={{ false: Colors.gray_300, true: Colors.blue_primary }}
    thumbColor={Colors.white}
    {...props}
  />
);
