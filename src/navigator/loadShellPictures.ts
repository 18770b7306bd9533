import { Images } from '../Image/Images';
import { loadAhead } from '../utils/pictures/loadAhead';
import { whenIdle } from '../utils/whenIdle';
import { tabItems } from './tabItems';

const inHeaders = [
  Images.ARROW_BACK_HEADER,
  Images.GRAY_SEARCH,
  Images.CLEAR_INPUT,
  Images.CLOSE_BLACK,
  Images.FILTER_2,
  Images.PHONE_HEADER,
  Images.MESSAGE_HEADER,
  Images.THREE_DOT,
  Images.THREE_VERTICAL_DOT_GRAY,
];

/**
 * The pictures of tabs and headers, and of a screen without a network. A browser would ask for each
 * when it is first drawn: a pressed tab would lose its icon for a moment, and without a network nobody
 * would see the way back.
 */
export const loadShellPictures = () => {
  const inTabs = Object.values(tabItems).flatMap(({ icon, iconActive }) => [
    Images[icon],
    Images[iconActive],
  ]);
  return whenIdle(() => loadAhead([...inTabs, ...inHeaders, Images.NO_WIFI]));
};
