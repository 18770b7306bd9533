/*
 * Draws a filled map pin with a plus in its head. The even-odd fill rule leaves the inner outline
 * empty, which makes the plus.
 */
import Svg, { Path } from 'react-native-svg';
import { Colors } from '../utils/colors';

export const LocationIcon = () => (
  <Svg aria-hidden width={25} height={24} viewBox="0 0 25 24">
    <Path
      d="M12.5 1.8a7.9 7.9 0 0 0-7.9 7.9c0 5.2 4.6 9.7 7.2 12.1.4.4 1 .4 1.4 0 2.6-2.4 7.2-6.9 7.2-12.1a7.9 7.9 0 0 0-7.9-7.9Zm-1 4.4h2v2.5H16v2h-2.5v2.5h-2v-2.5H9v-2h2.5V6.2Z"
      fill={Colors.blue_740}
      fillRule="evenodd"
    />
  </Svg>
);
