/*
 * Hands the tab navigator the layout that wraps its screens.
 */
import { tabLayout } from './tabLayout';

export const tabProps = { screenLayout: tabLayout };
