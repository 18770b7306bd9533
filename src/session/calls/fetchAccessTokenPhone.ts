import { getTokenTwilioVoice } from '../../api/quietClient';
import { isIOS } from '../../utils/platform';

/** The token that lets this phone call; nothing when it can't be had. */
export const fetchAccessTokenPhone = async () => {
  const reply = await getTokenTwilioVoice({ device: isIOS() ? 'IOS_DOCTOR' : 'ANDROID_DOCTOR' });
  return reply?.data;
};
