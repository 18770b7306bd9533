import { Share } from 'react-native';
import { openOverApp } from '../../../../utils/layers';

/** Where it goes is chosen on the phone's own sheet. Tells whether it went among the photos. */
export const saveSnapshot = async (uri: string, _name: string) => {
  const answer = await openOverApp(() => Share.share({ url: uri }));
  const chosen = 'activityType' in answer ? answer.activityType : undefined;
  return !!chosen?.includes('SaveToCameraRoll');
};
