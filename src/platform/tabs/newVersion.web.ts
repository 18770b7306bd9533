/*
 * Compares the scripts of the host's present start page with those in this document, and carries a
 * place over the reload.
 */
import { readStartPage } from './startPage.web';

const PLACE = 'place before an update';

const isLoaded = ([, source]: RegExpMatchArray) =>
  !!document.querySelector(`script[src="${source}"]`);

export const newVersion = {
  async isThere() {
    const page = await readStartPage();
    // An empty page, as on a dead line, names no scripts: `every` is then true and the answer
    // false.
    return ![...page.matchAll(/<script src="(\/_expo\/[^"]+)"/g)].every(isLoaded);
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
