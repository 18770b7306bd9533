// A browser does without. `LegendList` would write these into the page, and React reports each as an
// error while developing.
export const tapsBesideKeyboard = {};
export const dragClosesKeyboard = {};
