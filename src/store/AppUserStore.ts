import { useSyncExternalStore } from 'react';
import type { PhoneKind } from '../api/endpoints/devices';
import { bodyOf, request } from '../api/request';
import { FileLogger } from '../platform/logFile/FileLogger';
import { isIOS } from '../utils/platform';
import type { DoctorInfo } from './records';
import { getToken } from './session';

type Fields = Pick<
  UserStore,
  | 'info'
  | 'isLoadingGetInfo'
  | 'activeMemberShipFeature'
  | 'hideRedeemGiftNotify'
  | 'twilioAccessToken'
  | 'notificationBadge'
>;

/** The back end issues call and chat tokens for two kinds of phone; a browser counts as Android. */
const phoneKind = (): PhoneKind => (isIOS() ? 'IOS_DOCTOR' : 'ANDROID_DOCTOR');

const messageOf = (failure: unknown) => (failure as Error | undefined)?.message;

class UserStore {
  info: DoctorInfo = {};
  isLoadingGetInfo = false;
  activeMemberShipFeature = true;
  hideRedeemGiftNotify = false;
  twilioAccessToken = '';
  notificationBadge = 0;

  private listeners = new Set<() => void>();

  get memberShipInfo() {
    return this.info.user_packages?.[0] ?? null;
  }

  get isMemberShip() {
    return this.memberShipInfo !== null;
  }

  get isSilverMember() {
    return this.memberShipInfo?.member_package.code === 'SILVER';
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  update<Name extends keyof Fields>(name: Name, value: Fields[Name]) {
    Object.assign(this, { [name]: value });
    for (const listener of [...this.listeners]) listener();
  }

  /** Never fails. `done` is called in any case. */
  async getUserData(done?: () => void) {
    const session = getToken();
    this.update('isLoadingGetInfo', true);
    try {
      const info = bodyOf(await request().getMe({}));
      // After a sign-out the answer is about somebody who is gone.
      if (getToken() === session) this.update('info', info);
    } catch (failure) {
      FileLogger.log('Profile:', messageOf(failure));
    }
    this.update('isLoadingGetInfo', false);
    done?.();
  }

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
    this.update('info', {});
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
export const useAppUserStore = <Value>(select: (store: UserStore) => Value) =>
  useSyncExternalStore(AppUserStore.subscribe, () => select(AppUserStore));
