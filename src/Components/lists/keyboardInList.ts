/** One tap on a search result opens it, even while the keyboard is still open. */
export const tapsBesideKeyboard = { keyboardShouldPersistTaps: 'handled' } as const;

export const dragClosesKeyboard = { keyboardDismissMode: 'on-drag' } as const;
