/*
 * Has the tab navigator wrap each screen in the browser's tabLayout.
 */
import { tabLayout } from './tabLayout.web';

export const tabProps = { screenLayout: tabLayout };
