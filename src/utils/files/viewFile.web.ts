import { fetchBlob } from './fetchBlob';
import { saveBlob, temporaryUrl } from './saveBlob';
import type { ViewOptions } from './viewOptions';

/** Pages and drawings are left out: a script in them would run as a part of the app. */
const SHOWN = /^(application\/pdf|image\/(png|jpeg|gif|webp))$/;

/** Those without `public/paper.html` */
const bareTabs = new Set<Window>();

/**
 * The next doctor at a computer mustn't find what the last one has looked at. Each tab with a paper
 * hears of it by itself, since the one that opened it may be closed or loaded anew.
 */
export const closePapers = () => {
  new BroadcastChannel('papers').postMessage('close');
  for (const tab of bareTabs) tab.close();
  bareTabs.clear();
};

/** The browsers of iPhones and iPads may show no more than the first page of a paper in a frame. */
const cutsFrames = () => /^Apple/.test(navigator.vendor) && navigator.maxTouchPoints > 0;

/** The tab isn't named after the paper: the browser's history would keep that for whoever comes next. */
const openTab = (content: Blob, name: string) => {
  const isPicture = content.type.startsWith('image/');
  if (!isPicture && cutsFrames()) {
    const tab = window.open(temporaryUrl(content));
    if (tab) bareTabs.add(tab);
    return tab;
  }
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
