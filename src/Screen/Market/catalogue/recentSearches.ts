import { Constant } from '../../../utils/Constant';
import { recentSearchesAt } from '../../../utils/recentSearches';

export const recentSearches = recentSearchesAt(Constant.MARKETPLACE_RECENTSEARCH);
