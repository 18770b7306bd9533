import { Share } from 'react-native';
import { openOverApp } from '../../../../utils/layers';

/**
 * Opens the phone's own share sheet. Resolves with whether the doctor saved the picture to his
 * photos.
 */
export const saveSnapshot = async (uri: string, _name: string) => {
  const answer = await openOverApp(() => Share.share({ url: uri }));
  const chosen = 'activityType' in answer ? answer.activityType : undefined;
  return !!chosen?.includes('SaveToCameraRoll');
};
