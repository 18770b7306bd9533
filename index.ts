import './src/platform/phone/fixedTextSize';
import './src/i18n/i18n';
import { configure } from '@react-native-community/netinfo';
import { registerRootComponent } from 'expo';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { AppRoot } from './src/AppRoot';
import { phoneSystem } from './src/platform/phone/phoneSystem';
import { pushClient } from './src/platform/push/pushClient';
import { receiveInBackground } from './src/session/push/receiveInBackground';
import { rootWorker } from './src/session/workers';
import { persistor } from './src/store/store';
import './src/api/unreadableAnswers';
import './src/utils/fieldFocus';
import './src/utils/fonts';
import './src/utils/longWords';
import './src/utils/lostPictures';
import './src/utils/mouseLooks';
import './src/utils/pageKeys';
import './src/utils/printWhole';
import './src/utils/refuseDrops';
import './src/utils/whatDraws';

// The phone keeps its own splash until the app's is there. A later call would miss it.
preventAutoHideAsync();
// Whether there is a network is known without asking a server again and again.
configure({ reachabilityShouldRun: () => false });
phoneSystem.refreshOnReturn();
phoneSystem.storeNoAnswers();

rootWorker();
persistor.persist();
pushClient.setBackgroundHandler(receiveInBackground);
phoneSystem.registerCallTask();

registerRootComponent(AppRoot);
