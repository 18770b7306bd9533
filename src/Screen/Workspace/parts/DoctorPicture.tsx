/*
 * Draws a round picture with a radius of half its size, 22 for 44, and takes the default image
 * where the path is missing or empty.
 */
import { Image } from 'react-native';
import type { StoredPath } from '../../../api/records/identity';
import { Images } from '../../../Image/Images';
import { avatarUrl } from '../../../store/avatarUrl';

type Props = { avatar?: StoredPath | null; size: number };

export const DoctorPicture = ({ avatar, size }: Props) => (
  <Image
    source={avatar ? avatarUrl(avatar) : Images.DOCTORDEFAULT}
    style={{ borderRadius: size / 2, height: size, width: size }}
  />
);
