import './src/platform/phone/fixedTextSize';
import './src/i18n/i18n';
import { registerRootComponent } from 'expo';
import { AppRoot } from './src/AppRoot';
import { phoneSystem } from './src/platform/phone/phoneSystem';
import { pushClient } from './src/platform/push/pushClient';
import { receiveInBackground } from './src/platform/push/receiveInBackground';
import { persistor } from './src/store/store';
import { rootWorker } from './src/store/workers';
import './src/utils/fonts';

rootWorker();
persistor.persist();
pushClient.setBackgroundHandler(receiveInBackground);
phoneSystem.registerCallTask();

registerRootComponent(AppRoot);
