/*
 * Draws a round picture from a stored path, or the fallback when the path is missing, null or
 * empty. The radius is half the size: 18 for 36.
 */
import { Image, type ImageSourcePropType } from 'react-native';
import { avatarUrl } from '../../../store/avatarUrl';
import { Colors } from '../../../utils/colors';

type Props = { path?: string | null; fallback: ImageSourcePropType; size?: number };

export const Avatar = ({ path, fallback, size = 36 }: Props) => (
  <Image
    source={path ? avatarUrl(path) : fallback}
    style={{
      backgroundColor: Colors.primary_50,
      borderRadius: size / 2,
      height: size,
      width: size,
    }}
  />
);
