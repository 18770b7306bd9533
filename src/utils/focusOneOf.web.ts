/** Puts the focus on the first of these that takes it: what has gone or is covered doesn't. */
export const focusOneOf = (places: (Element | null)[]) => {
  places.find((place) => {
    if (place instanceof HTMLElement) place.focus({ preventScroll: true });
    return document.activeElement === place;
  });
};
