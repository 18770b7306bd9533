import { Dimensions } from 'react-native';

/** In a wide browser window the app keeps the shape of a phone. */
export const MAX_APP_WIDTH = 480;

const window = Dimensions.get('window');

export const windowWidth = Math.min(window.width, MAX_APP_WIDTH);
export const windowHeight = window.height;

/** The shorter and the longer side of the app, whatever the orientation. */
export const width_screen = Math.min(windowWidth, windowHeight);
export const height_screen = Math.max(windowWidth, windowHeight);
