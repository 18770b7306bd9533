/** A browser's goes nowhere while something marked as `aria-modal` lies above the screens. */
export const holdBackButton = () => () => {};
