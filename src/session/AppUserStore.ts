/*
 * Joins two stores behind one object: the doctor's profile lives in Redux, the small values around
 * it in a zustand store. The getters read the current state at each access and keep no copy, so
 * code outside React sees the latest values too. Writes go through `update`, which picks the store
 * by name, except for `clear`, which acts on Redux directly. Components use `useAppUserStore`,
 * which follows both stores.
 */
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { backEnd } from '../api/backEnd';
import type { PhoneKind } from '../api/endpoints/devices';
import { FileLogger } from '../platform/logFile/FileLogger';
import { clearDoctorInfoReducer, SetDoctorInfoReducer } from '../store/actions';
import type { DoctorInfo } from '../store/records';
import { store, useAppSelector } from '../store/store';
import { isIOS } from '../utils/platform';
import { getToken } from './currentSession';

/**
 * Held in memory only, so each start of the app begins with these values.
 */
const fields = createStore(() => ({
  isLoadingGetInfo: false,
  activeMemberShipFeature: true,
  hideRedeemGiftNotify: false,
  twilioAccessToken: '',
  notificationBadge: 0,
}));

type Fields = ReturnType<typeof fields.getState>;

/** The back end issues call and chat tokens for two kinds of phone; a browser counts as Android. */
export const phoneKind = (): PhoneKind => (isIOS() ? 'IOS_DOCTOR' : 'ANDROID_DOCTOR');

const messageOf = (failure: unknown) => (failure as Error | undefined)?.message;

class UserStore {
  /** The profile that the screens show. */
  get info() {
    return store.getState().DoctorInfoReducer.doctorInfo;
  }

  get isLoadingGetInfo() {
    return fields.getState().isLoadingGetInfo;
  }

  get activeMemberShipFeature() {
    return fields.getState().activeMemberShipFeature;
  }

  get hideRedeemGiftNotify() {
    return fields.getState().hideRedeemGiftNotify;
  }

  get twilioAccessToken() {
    return fields.getState().twilioAccessToken;
  }

  get notificationBadge() {
    return fields.getState().notificationBadge;
  }

  get memberShipInfo() {
    // Only the first package counts. A missing or empty list gives null, on which `isMemberShip`
    // relies.
    return this.info.user_packages?.[0] ?? null;
  }

  get isMemberShip() {
    return this.memberShipInfo !== null;
  }

  get isSilverMember() {
    return this.memberShipInfo?.member_package.code === 'SILVER';
  }

  update<Name extends 'info' | keyof Fields>(
    name: Name,
    value: Name extends keyof Fields ? Fields[Name] : DoctorInfo,
  ) {
    // The profile goes to Redux; any other name is merged into `fields`, where the other values
    // stay as they are.
    if (name === 'info') store.dispatch(SetDoctorInfoReducer(value as DoctorInfo));
    else fields.setState({ [name]: value });
  }

  /** Never fails. `done` is called in any case. */
  async getUserData(done?: () => void) {
    // Read before the request, to be compared with the token when the answer comes. Any change of
    // the token in between means that the answer is dropped.
    const session = getToken();
    this.update('isLoadingGetInfo', true);
    try {
      const info = await backEnd().getMe();
      // After a sign-out the answer is about somebody who is gone.
      if (getToken() === session) this.update('info', info);
    } catch (failure) {
      FileLogger.log('Profile:', messageOf(failure));
    }
    // Reached after a failure too, since the `catch` above only logs; the old profile then stays.
    this.update('isLoadingGetInfo', false);
    done?.();
  }

  /**
   * Gives null without endpoints and undefined after a failed request, so callers must take both
   * for "no token". It hands the token back without putting it into `twilioAccessToken`.
   * `fetchChatAccessToken` answers in the same way.
   */
  async fetchAccessToken() {
    try {
      const endpoints = $rf.getRequest('AuthRequest');
      if (!endpoints) return null;
      return (await endpoints.getTwilioAccessToken({ device: phoneKind() })).data.data;
    } catch (failure) {
      FileLogger.log('AAAA RRR', messageOf(failure));
    }
  }

  async fetchChatAccessToken() {
    FileLogger.log('call api fetch chat AccessToken');
    try {
      const endpoints = $rf.getRequest('AuthRequest');
      if (!endpoints) return null;
      const body = { userType: 'DOCTOR', device: phoneKind() } as const;
      return (await endpoints.getTwilioChatAccessToken(body)).data.data;
    } catch (failure) {
      FileLogger.log('get chat access token fail: ', messageOf(failure));
    }
  }

  clear() {
    // Touches the profile only; the values in `fields` stay.
    store.dispatch(clearDoctorInfoReducer());
  }

  setNotifyBage(count: number) {
    this.update('notificationBadge', count);
  }

  setNewNotification() {
    this.update('notificationBadge', this.notificationBadge + 1);
  }
}

/** The signed-in doctor for code that runs without a screen, the voice calls above all. */
export const AppUserStore = new UserStore();

/** A value of the user store, for screens that follow it. */
export const useAppUserStore = <Value>(select: (store: UserStore) => Value) => {
  // Called just to subscribe: Redux doesn't notice a change in `fields`, so this renders the
  // component again, and `select` then reads the new values through the getters.
  useStore(fields);
  return useAppSelector(() => select(AppUserStore));
};
