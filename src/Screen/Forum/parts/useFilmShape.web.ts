/** The browser knows it as soon as it has the film, which is a square until then. */
export const useFilmShape = (_player: unknown) => 'auto 1 / 1';
