/** In whole kilobytes, or megabytes from a million bytes on. Nothing for an unknown size. */
export const getFileSizeDisplayText = (size?: number | string) => {
  const bytes = Number(size);
  if (!bytes) return undefined;
  return bytes < 1_000_000
    ? `${Math.floor(bytes / 1000)} KB`
    : `${Math.floor(bytes / 1_000_000)} MB`;
};
