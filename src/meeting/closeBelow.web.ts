/**
 * Makes everything below this element inert, so that keys don't reach hidden screens. Returns a
 * function that ends this. (The browser's back button is ignored while an `aria-modal` element is
 * open, see `useBrowserHistory`.)
 */
export const closeBelow = (layer: unknown) => {
  const below: HTMLElement[] = [];
  let element = (layer as HTMLElement).previousElementSibling as HTMLElement | null;
  for (; element; element = element.previousElementSibling as HTMLElement | null)
    below.push(element);
  for (const each of below) each.inert = true;
  return () => {
    for (const each of below) each.inert = false;
  };
};
