import AsyncStorage from '@react-native-async-storage/async-storage';
import { FileLogger } from '../platform/logFile/FileLogger';
import { settings } from '../utils/settings';
import { showAlert } from '../utils/showAlert';
import { GlobalVariable } from './GlobalVariable';
import { switchServers } from './switchServers';

/** Lasts over restarts while a doctor is signed in there, until he signs out. */
export const switchToDevelopmentServers = () => {
  FileLogger.setFileLogEnabled(true);
  GlobalVariable.logFileEnable = true;
  AsyncStorage.setItem('logFileEnable', '1').catch(() => {});

  const { development, production } = settings;
  // The second back end has no development twin.
  switchServers({ ...development, awsURL: production.awsURL });
  showAlert('LoginScreen.alertDev');
};
