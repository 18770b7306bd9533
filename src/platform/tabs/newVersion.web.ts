const PLACE = 'place before an update';

const isLoaded = ([, source]: RegExpMatchArray) =>
  !!document.querySelector(`script[src="${source}"]`);

export const newVersion = {
  async isThere() {
    const answer = await fetch('/', { cache: 'no-store' }).catch(() => undefined);
    if (!answer?.ok) return false;
    const starts = [...(await answer.text()).matchAll(/<script src="(\/_expo\/[^"]+)"/g)];
    return !starts.every(isLoaded);
  },
  load(place: string) {
    sessionStorage.setItem(PLACE, place);
    window.location.reload();
  },
  takePlace() {
    const place = sessionStorage.getItem(PLACE);
    sessionStorage.removeItem(PLACE);
    return place;
  },
};
