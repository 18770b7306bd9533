type Words = { text: string; isStruck?: boolean };

/**
 * A text without its looks, such as for the clipboard. What is struck out keeps its signs: a dose that
 * was taken back would count again in the record into which it is copied.
 */
export const struckText = (words: readonly Words[]) => {
  const signAt = (index: number) =>
    !words[index]?.isStruck === !words[index - 1]?.isStruck ? '' : '~~';
  return words.map(({ text }, index) => signAt(index) + text).join('') + signAt(words.length);
};
