import { SendbirdAPI } from '../../platform/hospitalChat/SendbirdAPI';
import { getSendBirdToken, setSendBirdToken } from '../../store/actions';
import { OrganizationId } from '../../store/OrganizationId';
import type { DoctorInfo, SendbirdToken } from '../../store/records';
import type { RootState } from '../../store/rootReducer';
import { store } from '../../store/store';
import { atEachConnection } from '../../utils/atEachConnection';
import { settings } from '../../utils/settings';
import { isDevelopment } from '../currentSession';
import type { Service } from '../Service';

const MARGIN = 10 * 60_000;

/** A token is renewed before it runs out. */
export const needsToken = (
  { sendBirdToken, sendBirdTokenExpiresAt }: SendbirdToken,
  now = Date.now(),
) => !sendBirdToken || !(new Date(sendBirdTokenExpiresAt ?? 0).getTime() > now + MARGIN);

/** The hospitals whose web chat sends push messages to the app; the first membership counts. */
export const hasHospitalChat = (memberships: DoctorInfo['org_member']) => {
  const organization = Number(memberships?.[0]?.org_id);
  return organization === OrganizationId.BV_ISKAR || organization === OrganizationId.BV_OMBRA_1;
};

const hasToken = ({ authStackReducer }: RootState) => !!authStackReducer.sendBirdToken;

/** The signed-in doctor's user, once its token is there */
export const hospitalChatUser = () => {
  const { auth_stack, sendBirdToken } = store.getState().authStackReducer;
  if (!auth_stack || !sendBirdToken) return undefined;
  return { id: auth_stack.userID, key: settings.hospitalChat.serviceKey || sendBirdToken };
};

const hasPushes = ({ DoctorInfoReducer }: RootState) =>
  hasHospitalChat(DoctorInfoReducer.doctorInfo.org_member);

const keepInStep = async () => {
  const state = store.getState();
  await SendbirdAPI.updateMetadata(hospitalChatUser(), state.WorkspaceReducer.wsID);
  if (hasPushes(state)) await SendbirdAPI.addToken(hospitalChatUser());
};

/** Keeps the doctor's user of the hospitals' web chat ready; there is none on development servers. */
export const hospitalChat: Service = {
  name: 'hospital chat',
  setUp: () => atEachConnection(SendbirdAPI.finishLeaving),
  follows: (state) => [hasToken(state), hasPushes(state) && state.FCMTokenReducer.fcm_token],
  async start() {
    if (isDevelopment()) return;
    const state = store.getState();
    if (!needsToken(state.authStackReducer)) return keepInStep();
    store.dispatch(getSendBirdToken(hasToken(state) ? keepInStep : undefined));
    // The first token starts it anew; should that not come, the messages would never ring here.
    if (!hasToken(state) && hasPushes(state)) throw new Error('There is no token yet');
  },
  stop: () => SendbirdAPI.deleteToken(hospitalChatUser()),
  forget: () => store.dispatch(setSendBirdToken()),
};
