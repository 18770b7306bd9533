import AsyncStorage from '@react-native-async-storage/async-storage';
import { FileLogger } from '../platform/logFile/FileLogger';
import {
  SetAMPKeyAction,
  SetAwsAction,
  SetBaseURLAction,
  SetCCConfigAction,
  SetEchoAction,
  SetWebUrlAction,
} from '../store/actions';
import { store } from '../store/store';
import { settings } from '../utils/settings';
import { showAlert } from '../utils/showAlert';
import { GlobalVariable } from './GlobalVariable';

/** Lasts over restarts, until the next sign-out. */
export const switchToDevelopmentServers = () => {
  FileLogger.setFileLogEnabled(true);
  GlobalVariable.logFileEnable = true;
  AsyncStorage.setItem('logFileEnable', '1').catch(() => {});

  const { development, production } = settings;
  store.dispatch(SetBaseURLAction(development.baseURL));
  store.dispatch(SetEchoAction(development.echoURL));
  store.dispatch(SetWebUrlAction(development.webURL));
  store.dispatch(SetAMPKeyAction(development.AMPKey));
  // The second back end has no development twin.
  store.dispatch(SetAwsAction(production.awsURL));
  store.dispatch(SetCCConfigAction(development.CCconfig));
  showAlert('LoginScreen.alertDev');
};
