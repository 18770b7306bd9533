/** Nothing for what is no address */
export const parsedUrl = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};
