/** In milliseconds: how long a temporary address stays valid, so that the browser can read it */
const HAND_OVER = 60_000;

/** A temporary address (object URL) for the content */
const temporaryUrl = (content: Blob) => {
  const address = URL.createObjectURL(content);
  setTimeout(() => URL.revokeObjectURL(address), HAND_OVER);
  return address;
};

/** Puts the content among the browser's downloads. */
export const saveBlob = (content: Blob, name: string) => {
  const link = document.createElement('a');
  link.href = temporaryUrl(content);
  link.download = name;
  link.click();
};
