import { Dimensions, Platform } from 'react-native';

/** In a wide browser window the app keeps the shape of a phone. */
export const MAX_APP_WIDTH = 480;

const { width, height } = Dimensions.get('window');

/**
 * A push may start the app while the phone lies on its side for a film. The doctor opens it upright.
 */
const sides = Platform.OS === 'web' ? [width, height] : [width, height].sort((a, b) => a - b);
const [across = 0, down = 0] = sides;

export const windowWidth = Math.min(across, MAX_APP_WIDTH);
export const windowHeight = down;

/** The shorter and the longer side of the app, whatever the orientation. */
export const width_screen = Math.min(windowWidth, windowHeight);
export const height_screen = Math.max(windowWidth, windowHeight);
