import { Image, type ImageSourcePropType } from 'react-native';
import { avatarUrl } from '../../utils/avatarUrl';
import { Colors } from '../../utils/colors';

type Props = {
  /** As the server stores it */
  path?: string | null;
  /** Stands in for a missing picture. */
  fallback: ImageSourcePropType;
  size: number;
};

/** The round picture of a person or a place. */
export const Avatar = ({ path, fallback, size }: Props) => (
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
