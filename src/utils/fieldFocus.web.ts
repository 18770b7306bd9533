import { getColor } from './colors';

/**
 * The field in which one types has a blue frame, as in `InputField`, in place of the browser's black ring.
 * Rings lie inside what has the focus: lists cut off whatever is drawn outside a row. A title or a
 * room has none: it only tells a screen reader where it is.
 */
const sheet = document.createElement('style');
sheet.textContent = `:focus-visible { outline-offset: -2px; }
:is(input, textarea):focus {
  border-color: ${getColor('main-color')} !important;
  outline: none;
}
:is(h1, [role$=dialog]):focus { outline: none; }`;
document.head.append(sheet);

/** A phone's keyboard makes the app smaller. It would cover what stands below the field: "Send", mostly. */
const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
if (viewport) viewport.content += ', interactive-widget=resizes-content';

/**
 * An iPhone enlarges the page around a field with small letters and leaves it so. With this limit it
 * doesn't, and two fingers can still enlarge the page. Other phones would forbid them that.
 */
if (viewport && CSS.supports('-webkit-touch-callout', 'none'))
  viewport.content += ', maximum-scale=1';
