import { getTokenTwilioVoice } from '../../api/quietClient';
import { phoneKind } from '../AppUserStore';

/** The token that lets this phone call; nothing when it can't be had. */
export const fetchAccessTokenPhone = async () => {
  const reply = await getTokenTwilioVoice({ device: phoneKind() });
  return reply?.data;
};
