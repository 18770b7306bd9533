/**
 * No key reaches what lies below this element, until the returned function is called. The browser's back
 * button goes nowhere while something marked as `aria-modal` is open.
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
