/** The last part of a local address. Those that a browser makes up have no extension. */
export const fileName = (uri: string, extension: string) => {
  const name = uri.slice(uri.lastIndexOf('/') + 1);
  return name.includes('.') ? name : `${name}.${extension}`;
};
