import { fetchBlob } from './fetchBlob';
import { saveBlob, temporaryUrl } from './saveBlob';

/** Pages and drawings are left out: a script in them would run as a part of the app. */
const SHOWN = /^(application\/pdf|image\/(png|jpeg|gif|webp))$/;

/** The tabs in which the doctor has looked at files */
export const fileTabs = new Set<Window>();

/** A tab of its own for what the browser can show; everything else goes to its downloads. */
export const viewFile = async (url: string, name: string, isKept = false) => {
  const content = await fetchBlob(url);
  const tab = !isKept && SHOWN.test(content.type) && window.open(temporaryUrl(content));
  if (tab) fileTabs.add(tab);
  else saveBlob(content, name);
};
