import { focusOneOf } from '../utils/focusOneOf.web';

/**
 * Makes everything below this element inert, so that keys don't reach hidden screens, and takes the
 * focus into it. Returns a function that ends this. (The browser's back button is ignored while an
 * `aria-modal` element is open, see `useBrowserHistory`.)
 */
export const closeBelow = (layer: unknown) => {
  const { activeElement, body } = document;
  const below: HTMLElement[] = [];
  let element = (layer as HTMLElement).previousElementSibling as HTMLElement | null;
  for (; element; element = element.previousElementSibling as HTMLElement | null)
    below.push(element);
  for (const each of below) each.inert = true;
  const room = (layer as HTMLElement).firstElementChild as HTMLElement;
  room.tabIndex = -1;
  room.focus();
  return () => {
    for (const each of below) each.inert = false;
    // The screen from which the room was entered may have closed: then the one below it begins anew.
    const titles = document.querySelectorAll('h1[tabindex]');
    focusOneOf([activeElement, ...titles].filter((place) => place !== body));
  };
};
