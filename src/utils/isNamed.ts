const simple = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replaceAll('đ', 'd')
    .replace(/[\s._]+/g, ' ');

/** Whether a word of the name begins with what was typed, with or without the accents. */
export const isNamed = (name: string, typed: string) =>
  ` ${simple(name)}`.includes(` ${simple(typed)}`);

/** Whether what was typed stands anywhere in the name, with or without the accents. */
export const isFoundIn = (name: string, typed: string) => simple(name).includes(simple(typed));
