/**
 * Each open tab of the browser says one thing and knows what the others say. Returns the function
 * to say it with. A phone has the app open once.
 */
export const betweenTabs =
  <Word>(_name: string, _onChange: (others: readonly Word[], isHidden: boolean) => void) =>
  (_word: Word) => {};
