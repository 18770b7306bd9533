/*
 * Opens the recent searches kept under the marketplace's own key.
 */
import { recentSearchesAt } from '../../../session/recentSearches';
import { Constant } from '../../../utils/Constant';

export const recentSearches = recentSearchesAt(Constant.MARKETPLACE_RECENTSEARCH);
