const UP: Record<string, string> = {
  ...{ 0: '⁰', 1: '¹', 2: '²', 3: '³', 4: '⁴', 5: '⁵', 6: '⁶', 7: '⁷', 8: '⁸', 9: '⁹' },
  ...{ '+': '⁺', '-': '⁻', '−': '⁻', '(': '⁽', ')': '⁾', n: 'ⁿ' },
};
const DOWN: Record<string, string> = {
  ...{ 0: '₀', 1: '₁', 2: '₂', 3: '₃', 4: '₄', 5: '₅', 6: '₆', 7: '₇', 8: '₈', 9: '₉' },
  ...{ '+': '₊', '-': '₋', '−': '₋', '(': '₍', ')': '₎' },
};

const RAISED = /<su([pb])\b[^>]*>([^<]*)<\/su\1\s*>/gi;

/**
 * HTML whose small digits stay what they are, also when copied: "10<sup>9</sup>/L" must never read
 * "109/L". What has no sign of its own stands behind "^" or "_".
 */
export const readableScripts = (html: string) =>
  html.replace(RAISED, (_, kind: string, text: string) => {
    const isUp = kind.toLowerCase() === 'p';
    const signs = isUp ? UP : DOWN;
    const characters = [...text.trim()];
    if (characters.every((character) => signs[character]))
      return characters.map((character) => signs[character]).join('');
    return `${isUp ? '^' : '_'}${characters.length > 1 ? `(${text})` : text}`;
  });
