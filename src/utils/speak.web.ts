/** Long enough for a screen reader to take it up; whoever reads the page later doesn't meet it again. */
const TAKEN_UP = 5000;

const log = document.createElement('div');
log.ariaLive = 'polite';
log.style.cssText = 'position: absolute; clip-path: inset(50%); height: 1px; overflow: hidden';
document.body.append(log);
/** Out of reach for whoever looks for the words on the page: there they stand once. */
const lines = log.attachShadow({ mode: 'closed' });

export const speak = (words: string) => {
  const line = document.createElement('p');
  line.textContent = words;
  lines.append(line);
  setTimeout(() => line.remove(), TAKEN_UP);
};
