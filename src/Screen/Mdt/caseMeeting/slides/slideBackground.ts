import type { ViewStyle } from 'react-native';
import { Colors } from '../../../../utils/colors';

/** Of the slides that show no case */
export const slideBackground: ViewStyle = {
  backgroundImage: `linear-gradient(160deg, ${Colors.blue_5}, ${Colors.blue_1})`,
  flex: 1,
};
