/**
 * One rule for the keyboard's focus: it is in what lies in front. A new screen begins at its title, so
 * that a screen reader says what has opened, a dialog or a room at its first button. What comes to the
 * front again goes on where the doctor was.
 */
const SCREEN = '.screen';
const MODAL = '[aria-modal=true]:not([aria-hidden=true])';
const LAYER = `${SCREEN}, ${MODAL}`;
const TITLE = 'h1';

/** What had the focus last, by layer */
const places = new WeakMap<Element, Element>();

let front: Element | undefined;

/** A screen may hold a stack of more screens. The outermost comes first. */
const layersAround = (element?: Element | null): Element[] => {
  const layer = element?.closest(LAYER);
  return layer ? [...layersAround(layer.parentElement), layer] : [];
};

const notePlace = (layer: Element | undefined, place: Element) => {
  for (const each of layersAround(layer)) places.set(each, place);
};

document.addEventListener('focusin', ({ target }) => {
  notePlace(target as Element, target as Element);
});

/** The browser takes the focus from what is covered only later. */
const isInReach = (element: Element | null) =>
  !!element && element !== document.body && !element.closest('[inert], [aria-hidden=true]');

/** What has gone or is covered doesn't take the focus. */
const focusOneOf = (elements: (Element | null | undefined)[]) => {
  elements.find((element) => {
    // `focus` leaves it where it is.
    if (element === document.body) (document.activeElement as HTMLElement | null)?.blur();
    else (element as HTMLElement | null)?.focus({ preventScroll: true });
    return document.activeElement === element;
  });
};

const titleOf = (screen: Element) => {
  const title = screen.querySelector<HTMLElement>(`${TITLE}:is(:not(:empty), [aria-label])`);
  if (title) title.tabIndex = -1;
  return title;
};

const coverBelow = () => {
  const below = new Set<Element>();
  for (const modal of document.querySelectorAll(MODAL)) {
    let element = modal.previousElementSibling;
    for (; element; element = element.previousElementSibling) below.add(element);
  }
  for (const element of [...document.querySelectorAll('[inert]'), ...below])
    (element as HTMLElement).inert = below.has(element);
};

/** To be called when something has come to the front or left it. */
export const followFront = () => {
  const { activeElement, body } = document;
  const former = front;
  coverBelow();
  front = [...document.querySelectorAll(LAYER)].findLast(isInReach);
  if (!front || front === former) return;
  // Whoever had clicked beside everything finds no keyboard open when he comes back.
  const left = former && places.get(former);
  if (activeElement === body && left?.isConnected) notePlace(former, body);
  if (isInReach(activeElement)) return;
  // A question may come by itself: no key that was meant for something else must answer it.
  const button = front.matches('[role=alertdialog]') ? null : front.querySelector('[tabindex="0"]');
  focusOneOf([
    ...layersAround(front).map((layer) => places.get(layer)),
    front.matches(SCREEN) ? titleOf(front) : button,
    front,
  ]);
};

/** A title may come late, and once more with what is loaded. */
export const beginAtTitle = (screen: Element) => {
  const place = places.get(screen);
  const hasBegun = place && (place.isConnected || !place.matches(TITLE));
  if (screen === front && !hasBegun && !isInReach(document.activeElement))
    focusOneOf([titleOf(screen)]);
};
