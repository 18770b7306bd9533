import { translate } from '../i18n/i18n';
import { lacksRows } from './rowsToCome.web';

/**
 * What scrolls on the screen is printed in full: paper would end where the window does, and results or
 * medicines look complete without their last rows.
 */
const sheet = document.createElement('style');
sheet.textContent = `@media print {
  [data-printed] {
    display: block !important;
    flex: none !important;
    height: auto !important;
    max-height: none !important;
    min-height: 0 !important;
    overflow: visible !important;
    position: static !important;
    transform: none !important;
  }
  [data-printed]::before { content: attr(data-printed); font: bold 16px sans-serif; }
}`;
document.head.append(sheet);

const isCut = (element: Element) =>
  element.scrollHeight > element.clientHeight + 1 &&
  ['auto', 'scroll'].includes(getComputedStyle(element).overflowY);

const withParents = (element: Element | null): Element[] =>
  element ? [element, ...withParents(element.parentElement)] : [];

/** A page of a document is drawn only near the window, as rows are. */
const lacksPages = (element: Element) => !!element.querySelector('div[role=img]:empty');

addEventListener('beforeprint', () => {
  const shown = withParents(document.elementFromPoint(innerWidth / 2, innerHeight / 2));
  const [cut, ...around] = shown.slice(shown.findIndex(isCut));
  if (!cut || !isCut(cut)) return;
  const isPart = lacksRows(cut) || lacksPages(cut);
  cut.setAttribute('data-printed', isPart ? translate('common.printedInPart') : '');
  for (const element of around) element.setAttribute('data-printed', '');
});

addEventListener('afterprint', () => {
  for (const element of document.querySelectorAll('[data-printed]'))
    element.removeAttribute('data-printed');
});
