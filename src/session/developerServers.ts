import AsyncStorage from '@react-native-async-storage/async-storage';
import { translate } from '../i18n/i18n';
import { FileLogger } from '../platform/logFile/FileLogger';
import { ask } from '../utils/ask';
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

/**
 * Anybody can leave the ward's computer on the development servers. The next doctor couldn't sign in, or
 * would write about his patients where no colleague reads it.
 */
export const confirmDevelopment = async () => {
  const staysThere = await ask(translate('common.alert'), translate('LoginScreen.onTestServers'), [
    { text: translate('LoginScreen.useForTest'), value: true },
    { text: translate('LoginScreen.useAsUsual'), value: false, style: 'cancel' },
  ]);
  if (!staysThere) switchServers(settings.production);
};
