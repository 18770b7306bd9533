/** The cipher is heavy, so it comes after the first screens. */
export const loadEThree = () => import('./EThree');
