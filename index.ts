import './src/i18n/i18n';
import { registerRootComponent } from 'expo';
import { AppRoot } from './src/AppRoot';
import { persistor } from './src/store/store';

persistor.persist();

registerRootComponent(AppRoot);
