const signs = (characters: string, small: string) => {
  const smallOnes = [...small];
  return new Map(
    [...characters, ...smallOnes].map((character, index) => [
      character,
      smallOnes[index % smallOnes.length],
    ]),
  );
};

const UP = signs(
  '0123456789+-−=()abcdefghijklmnoprstuvwxyz ',
  '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁼⁽⁾ᵃᵇᶜᵈᵉᶠᵍʰⁱʲᵏˡᵐⁿᵒᵖʳˢᵗᵘᵛʷˣʸᶻ ',
);
const DOWN = signs('0123456789+-−=() ', '₀₁₂₃₄₅₆₇₈₉₊₋₋₌₍₎ ');

/**
 * Writes a superscript or subscript with Unicode characters, so that it stays readable in plain
 * text and when copied: "10<sup>9</sup>/L" must never become "109/L". A superscript without such
 * characters is written with "^", a subscript as normal text: HbA1c.
 */
export const readableScript = (kind: string, text: string) => {
  const small = kind === 'sup' ? UP : DOWN;
  const written = text.trim();
  const characters = [...written];
  const readable =
    kind === 'sub' || characters.every((character) => small.has(character))
      ? characters.map((character) => small.get(character) ?? character).join('')
      : characters.length > 1
        ? `^(${written})`
        : `^${written}`;
  // The blanks around it keep it apart from its neighbours.
  return text.replace(written, () => readable);
};
