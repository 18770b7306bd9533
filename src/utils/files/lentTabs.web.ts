/** Heard by each paper, too, see `public/paper.js` */
const LINE = 'papers';

/** The tab closes with the doctor's session. */
const lendTab = (tab?: Window | null) => {
  if (tab) new BroadcastChannel(LINE).addEventListener('message', () => tab.close());
  return tab;
};

/**
 * The next doctor at a computer mustn't find what the last one has looked at. Each tab with a paper
 * hears of it by itself, since the one that opened it may be closed or loaded anew.
 */
export const closeLentTabs = () => new BroadcastChannel(LINE).postMessage('close');

/**
 * An empty page within the app, which other sites' pages get to know as the one that has opened them. So
 * they can't reach the app, and it can still close them. It is there before the doctor presses anything:
 * browsers count no press for a later one, and would open nothing.
 */
const opener = document.createElement('iframe');
opener.hidden = true;
// Whatever gets into it leads the app nowhere. The console warns that it could free itself, which only
// the app's own pages could.
opener.setAttribute(
  'sandbox',
  'allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts',
);
document.body.append(opener);

/** Opens another site's page; nothing where the browser refuses. */
export const openLentTab = (address: string) => lendTab(opener.contentWindow?.open(address));
