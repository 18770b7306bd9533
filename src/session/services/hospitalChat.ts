import { SendbirdAPI } from '../../platform/hospitalChat/SendbirdAPI';
import { getSendBirdToken, setSendBirdToken } from '../../store/actions';
import { OrganizationId } from '../../store/OrganizationId';
import type { DoctorInfo, SendbirdToken } from '../../store/records';
import type { RootState } from '../../store/rootReducer';
import { store } from '../../store/store';
import { atEachConnection } from '../../utils/atEachConnection';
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
const hasPushes = ({ DoctorInfoReducer }: RootState) =>
  hasHospitalChat(DoctorInfoReducer.doctorInfo.org_member);

/** Keeps the doctor's user of the hospitals' web chat ready; there is none on development servers. */
export const hospitalChat: Service = {
  name: 'hospital chat',
  setUp: () => atEachConnection(SendbirdAPI.finishLeaving),
  follows: (state) => [hasToken(state), hasPushes(state) && state.FCMTokenReducer.fcm_token],
  async start({ userID }) {
    if (isDevelopment()) return;
    const state = store.getState();
    if (needsToken(state.authStackReducer)) store.dispatch(getSendBirdToken());
    if (!hasToken(state)) {
      // The token starts it anew; should that not come, the messages would never ring here.
      if (hasPushes(state)) throw new Error('There is no token yet');
      return;
    }
    await SendbirdAPI.updateMetadata(userID, state.WorkspaceReducer.wsID);
    if (hasPushes(state)) await SendbirdAPI.addToken(userID);
  },
  stop: ({ userID }) => SendbirdAPI.deleteToken(userID),
  forget: () => store.dispatch(setSendBirdToken()),
};
