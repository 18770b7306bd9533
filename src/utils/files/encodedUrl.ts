/** Percent-encodes what may not stand in an address and leaves what is encoded already. */
export const encodedUrl = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');
