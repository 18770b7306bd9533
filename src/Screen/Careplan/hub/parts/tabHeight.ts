import { windowHeight } from '../../../../utils/window';

/** So that the page doesn't jump when a short tab follows a long one. */
export const tabHeight = { minHeight: windowHeight - 300 };
