import { fetchBlob } from './fetchBlob';
import { saveBlob, temporaryUrl } from './saveBlob';

type Tab = Window & typeof globalThis;

/** Pages and drawings are left out: a script in them would run as a part of the app. */
const SHOWN = /^(application\/pdf|image\/(png|jpeg|gif|webp))$/;

/** Without `public/paper.js` */
const bareTabs = new Set<Tab>();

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

const show = (tab: Tab, content: Blob, name: string) => {
  const { document, URL } = tab;
  const isPicture = content.type.startsWith('image/');
  if (!isPicture && cutsFrames()) {
    bareTabs.add(tab);
    tab.location.href = temporaryUrl(content);
    return;
  }
  const paper = Object.assign(document.createElement(isPicture ? 'img' : 'iframe'), {
    src: URL.createObjectURL(content),
    [isPicture ? 'alt' : 'title']: name,
  });
  paper.style.cssText = 'border: 0; height: 100%; object-fit: contain; width: 100%';
  const listener = document.createElement('script');
  listener.src = '/paper.js';
  document.title = name;
  document.body.style.cssText = 'height: 100vh; margin: 0';
  document.body.append(paper, listener);
};

/** A tab of its own for what the browser can show; everything else goes to its downloads. */
export const viewFile = async (url: string, name: string, isKept = false) => {
  const content = await fetchBlob(url);
  const tab = !isKept && SHOWN.test(content.type) && window.open();
  if (tab) show(tab as Tab, content, name);
  else saveBlob(content, name);
};
