import { Colors } from './colors';

const PRESSED = ['button', 'checkbox', 'menuitem', 'radio', 'switch', 'tab'];

/**
 * What can be pressed takes a slight tint under a mouse: an image, since that lies over any ground but
 * a gradient of its own. The ground beside a dialog is a button, too, but an empty one.
 */
const pointedAt = `:where(${PRESSED.map((role) => `[role=${role}]`)}):where(:hover:not(:empty, [aria-disabled=true]))`;

/** Scroll bars take a part of each list's width on a computer. */
const sheet = document.createElement('style');
sheet.textContent = `* { scrollbar-width: thin; }
@media (hover: hover) {
  ${pointedAt} { background-image: linear-gradient(${Colors.blue_tint}, ${Colors.blue_tint}); }
}`;
document.head.append(sheet);
