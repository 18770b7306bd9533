/** Time for the browser to take over what a link of ours leads to. */
const HAND_OVER = 60_000;

/** An address for the content that lasts until the browser has read it. */
export const passingAddress = (content: Blob) => {
  const address = URL.createObjectURL(content);
  setTimeout(() => URL.revokeObjectURL(address), HAND_OVER);
  return address;
};

/** Puts the content among the browser's downloads. */
export const saveBlob = (content: Blob, name: string) => {
  const link = document.createElement('a');
  link.href = passingAddress(content);
  link.download = name;
  link.click();
};
