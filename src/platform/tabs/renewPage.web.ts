const isLoaded = ([, source]: RegExpMatchArray) =>
  !!document.querySelector(`script[src="${source}"]`);

/**
 * For a tab that misses a file. If the host has another version by now, the file will never come, so
 * the page is loaded anew; the browser asks before anything typed is lost.
 */
export const renewPage = async () => {
  const answer = await fetch('/', { cache: 'no-store' }).catch(() => undefined);
  if (!answer?.ok) return;
  const starts = [...(await answer.text()).matchAll(/<script src="([^"]+)"/g)];
  if (!starts.every(isLoaded)) window.location.reload();
};
