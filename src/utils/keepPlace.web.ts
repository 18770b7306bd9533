/**
 * For a part that opens beside the rest. Returns a function for when it has closed: if the keyboard's
 * focus went with it, the doctor goes on where he opened it.
 */
export const keepPlace = () => {
  const place = document.activeElement as HTMLElement | null;
  return () => {
    if (document.activeElement === document.body) place?.focus({ preventScroll: true });
  };
};
