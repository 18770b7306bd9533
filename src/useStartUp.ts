import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { liveRooms } from './navigation/liveRooms';
import { comeBack, keepScreens } from './navigation/renewApp';
import { announceNotice } from './navigator/announceNotice';
import { routeNotification } from './navigator/routeNotification';
import { checkAppVersion } from './platform/appVersion/checkAppVersion';
import { FileLogger } from './platform/logFile/FileLogger';
import { phoneSystem } from './platform/phone/phoneSystem';
import { fcmService } from './platform/push/fcmService';
import { localNotificationService } from './platform/push/localNotificationService';
import { watchExpiry } from './session/expiry';
import { followOtherTabs } from './session/followOtherTabs';
import { followSession } from './session/followSession';
import { GlobalVariable } from './session/GlobalVariable';
import { keepDrafts } from './session/keepDrafts';
import { renewSecondBackEnd } from './session/secondBackEnd';
import { setFCMToken } from './store/actions';
import { store } from './store/store';

/** Once a newer version is known, it is asked for again at each return to the app. */
const watchVersion = () => {
  let needsUpdate = false;
  let lastState = AppState.currentState;
  checkAppVersion(() => {
    needsUpdate = true;
  });
  return AppState.addEventListener('change', (state) => {
    const isBack = state === 'active' && ['inactive', 'background'].includes(lastState ?? '');
    lastState = state;
    if (!isBack) return;
    console.log('App has come to the foreground!');
    if (needsUpdate) checkAppVersion();
  });
};

const storePushToken = (token: string) => void store.dispatch(setFCMToken(token));

let isListening = false;

/** Once: Android may close the app's window and open it again while the app itself runs on. */
const listenForNotices = () => {
  if (isListening) return;
  isListening = true;
  fcmService.register(storePushToken, announceNotice, routeNotification);
  localNotificationService.setUpChannel();
  localNotificationService.configure(routeNotification);
};

const readLogSwitch = async () => {
  const isOn = (await AsyncStorage.getItem('logFileEnable').catch(() => null)) === '1';
  if (isOn) GlobalVariable.logFileEnable = true;
  FileLogger.setFileLogEnabled(isOn || __DEV__);
};

/** The work of a running app that belongs to no screen. */
export const useStartUp = () =>
  useEffect(() => {
    phoneSystem.hideInAppSwitcher();
    phoneSystem.lockPortrait();
    phoneSystem.hideWarnings();
    listenForNotices();
    readLogSwitch();
    renewSecondBackEnd();
    comeBack();
    const version = watchVersion();
    const stops = [
      watchExpiry(liveRooms.beforeSignIn),
      followOtherTabs(),
      followSession(),
      keepDrafts(),
      keepScreens(),
      () => version.remove(),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
