const signs = (characters: string, small: string) => {
  const smallOnes = [...small];
  return new Map([...characters].map((character, index) => [character, smallOnes[index]]));
};

const UP = signs(
  '0123456789+-−=()abcdefghijklmnoprstuvwxyz ',
  '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁼⁽⁾ᵃᵇᶜᵈᵉᶠᵍʰⁱʲᵏˡᵐⁿᵒᵖʳˢᵗᵘᵛʷˣʸᶻ ',
);
const DOWN = signs('0123456789+-−=() ', '₀₁₂₃₄₅₆₇₈₉₊₋₋₌₍₎ ');

/**
 * Small digits stay what they are, also when copied: "10<sup>9</sup>/L" must never read "109/L".
 * What has no sign of its own stands behind "^"; below the line it is read as it is: HbA₁c.
 */
export const readableScript = (kind: 'sup' | 'sub', text: string) => {
  const small = kind === 'sup' ? UP : DOWN;
  const characters = [...text.trim()];
  if (kind === 'sub' || characters.every((character) => small.has(character)))
    return characters.map((character) => small.get(character) ?? character).join('');
  return characters.length > 1 ? `^(${characters.join('')})` : `^${characters.join('')}`;
};
