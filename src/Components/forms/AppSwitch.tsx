import { Switch, type SwitchProps } from 'react-native';
import { Colors } from '../../utils/colors';

/** In a browser the thumb has a colour of its own while the switch is on. */
const inBrowsers = { activeThumbColor: Colors.white };

type Props = Omit<SwitchProps, 'trackColor' | 'thumbColor'>;

/** A switch in the app's colours */
export const AppSwitch = (props: Props) => (
  <Switch
    trackColor={{ false: Colors.gray_300, true: Colors.blue_primary }}
    thumbColor={Colors.white}
    {...inBrowsers}
    {...props}
  />
);
