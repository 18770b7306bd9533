import { fetchBlob } from './fetchBlob';
import { lendTab } from './lentTabs.web';
import { saveBlob, temporaryUrl } from './saveBlob';
import type { ViewOptions } from './viewOptions';

/** Pages and drawings are left out: a script in them would run as a part of the app. */
const SHOWN = /^(application\/pdf|image\/(png|jpeg|gif|webp))$/;

/** The browsers of iPhones and iPads may show no more than the first page of a paper in a frame. */
const cutsFrames = () => /^Apple/.test(navigator.vendor) && navigator.maxTouchPoints > 0;

/** The tab isn't named after the paper: the browser's history would keep that for whoever comes next. */
const openTab = (content: Blob, name: string) => {
  const isPicture = content.type.startsWith('image/');
  if (!isPicture && cutsFrames()) return lendTab(window.open(temporaryUrl(content)));
  const tab = window.open('/paper.html') as (Window & typeof globalThis) | null;
  tab?.addEventListener('load', () => {
    const { document, URL } = tab;
    const paper = Object.assign(document.createElement(isPicture ? 'img' : 'iframe'), {
      // Of that tab, or it would go with this one.
      src: URL.createObjectURL(content),
      [isPicture ? 'alt' : 'title']: name,
    });
    document.body.append(paper);
  });
  return tab;
};

/** A tab of its own for what the browser can show; everything else goes to its downloads. */
export const viewFile = async (
  url: string,
  name: string,
  { isKept, isAwaited = () => true }: ViewOptions = {},
) => {
  const content = await fetchBlob(url);
  if (!isKept && !isAwaited()) return;
  const isShown = !isKept && SHOWN.test(content.type) && openTab(content, name);
  if (!isShown) saveBlob(content, name);
};
