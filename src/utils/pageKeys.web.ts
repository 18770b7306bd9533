import { tabToRows, waitForRows } from './rowsToCome.web';

/**
 * The keys that a browser knows for its own tick boxes, radio buttons and tabs. Space presses ours,
 * too. A group is one stop for Tab, and the arrows lead on within it; nothing is chosen on the way,
 * since a choice may close a sheet or load a page.
 */
const PRESSED_BY_SPACE = ['checkbox', 'menuitem', 'radio', 'switch', 'tab'];

const groups: Record<string, string> = { menuitem: 'menu', radio: 'radiogroup', tab: 'tablist' };

const steps: Record<string, number> = { ArrowDown: 1, ArrowLeft: -1, ArrowRight: 1, ArrowUp: -1 };

const membersOf = (group: Element, role: string) => [
  ...group.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`),
];

const leftOf = (element: Element) => Math.round(element.getBoundingClientRect().left);

/** Up and down lead to what stands there: days, beds and times fill several rows. */
const neighbourOf = (member: HTMLElement, role: string, key: string, isAround = false) => {
  const group = member.closest(`[role=${groups[role]}]`);
  const members = group ? membersOf(group, role) : [];
  if (steps[key] === -1) members.reverse();
  const at = members.indexOf(member);
  const following = members.slice(at + 1);
  if (isAround) following.push(...members.slice(0, at));
  const isUpright = key === 'ArrowDown' || key === 'ArrowUp';
  const below = isUpright && following.find((other) => leftOf(other) === leftOf(member));
  return below || (isAround || !isUpright ? following[0] : undefined);
};

/** Of each group, Tab finds the member that has the focus, else the chosen one, else the first. */
const settleStops = () => {
  for (const [role, kind] of Object.entries(groups))
    for (const group of document.querySelectorAll(`[role=${kind}]`)) {
      const members = membersOf(group, role);
      const stop =
        members.find((member) => member === document.activeElement) ??
        members.find((member) => member.matches('[aria-checked=true], [aria-selected=true]')) ??
        members[0];
      for (const member of members) member.tabIndex = member === stop ? 0 : -1;
    }
};

/** Only at the end of a group do the arrows lead back to its other end. */
const stepFrom = (member: HTMLElement, role: string, key: string) => {
  const goOn = () => {
    const next = neighbourOf(member, role, key);
    next?.focus();
    return !!next;
  };
  if (!goOn() && !waitForRows(member, steps[key] === 1, goOn))
    neighbourOf(member, role, key, true)?.focus();
};

const hear = (event: KeyboardEvent) => {
  const { key, target } = event;
  if (key === 'Tab') settleStops();
  const isPlain = !event.altKey && !event.ctrlKey && !event.metaKey;
  if (!isPlain || !(target instanceof HTMLElement)) return;
  const role = target.getAttribute('role') ?? '';
  if (key === 'Tab' && !groups[role] && tabToRows(target, !event.shiftKey)) event.preventDefault();
  // The browser's own fields have their keys already.
  if (target.matches('input, select')) return;
  if (key === ' ' && PRESSED_BY_SPACE.includes(role)) {
    event.preventDefault();
    if (!event.repeat) target.click();
  } else if (steps[key] && groups[role]) {
    event.preventDefault();
    stepFrom(target, role, key);
  }
};

document.addEventListener('keydown', hear, true);
