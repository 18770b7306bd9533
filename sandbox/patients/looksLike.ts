/** Its letters and digits: no blank, point or invisible sign tells two names apart on a screen. */
const lettersOf = (name: string) =>
  name
    .normalize('NFKC')
    .toLowerCase()
    .match(/(?!\p{Default_Ignorable_Code_Point})[\p{L}\p{N}]/gu) ?? [];

const isLatin = (letter = '') => /^[a-zđ]/.test(letter.normalize('NFD'));

/** Whether two names look the same. A Latin letter may look like any other, such as a Cyrillic "о". */
export const looksLike = (name: string, other: string) => {
  const [letters, others] = [lettersOf(name), lettersOf(other)];
  const isSame = (letter: string, index: number) =>
    letter === others[index] || isLatin(letter) !== isLatin(others[index]);
  return letters.length === others.length && letters.every(isSame);
};
