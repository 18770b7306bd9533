import { documentViewer } from './documentViewer';
import { fetchBlob } from './fetchBlob';
import { saveBlob } from './saveBlob';
import type { ViewOptions } from './viewOptions';

/** Pages and drawings are left out: a script in them would run as a part of the app. */
const SHOWN = /^image\/(png|jpeg|gif|webp)$/;

/** The tab isn't named after the picture: the browser's history would keep that for whoever comes next. */
const openTab = (content: Blob, alt: string) => {
  const tab = window.open('/paper.html') as (Window & typeof globalThis) | null;
  tab?.addEventListener('load', () => {
    const { document, URL } = tab;
    // Of that tab, or it would go with this one.
    const src = URL.createObjectURL(content);
    document.body.append(Object.assign(document.createElement('img'), { src, alt }));
  });
  return tab;
};

/**
 * A tab of its own for a picture, the app's viewer for a PDF document: the browser's own would run a script
 * in it, which could ask for the password in the platform's name. Everything else goes to the downloads.
 */
export const viewFile = async (
  url: string,
  name: string,
  { isKept, patient, isAwaited = () => true }: ViewOptions = {},
) => {
  const content = await fetchBlob(url);
  if (!isKept && !isAwaited()) return;
  if (!isKept && content.type === 'application/pdf') return documentViewer.open(url, patient);
  const isShown = !isKept && SHOWN.test(content.type) && openTab(content, name);
  if (!isShown) saveBlob(content, name);
};
