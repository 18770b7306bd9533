import { useWindowDimensions } from 'react-native';
import { MAX_APP_WIDTH } from './window';

/** The width that the app has now: a browser's window changes, and so does a phone's that shows two apps. */
export const useAppWidth = () => Math.min(useWindowDimensions().width, MAX_APP_WIDTH);
