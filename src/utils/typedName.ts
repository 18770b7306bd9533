/**
 * A name without what nobody sees: some keyboards write each accent by itself, and copied names have wide
 * or fixed blanks. By these, the same patient would be another one.
 */
export const typedName = (text: string) => text.normalize('NFC').replace(/\s+/g, ' ').trim();
