/** The whole content of an address, for the browser's twins. */
export const fetchBlob = async (url: string) => {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`The server answered ${reply.status}`);
  return reply.blob();
};
