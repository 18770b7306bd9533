import { fetchBlob } from './fetchBlob';

const contentOf = async (address: string) => {
  const file = await fetchBlob(address);
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
};

/** The addresses of chosen files die with the page, so each makes way for the file's content. */
export const withContents = async (text: string) => {
  let whole = text;
  for (const address of new Set(text.match(/blob:[^"\\]+/g)))
    whole = whole.replaceAll(address, await contentOf(address).catch(() => address));
  return whole;
};
