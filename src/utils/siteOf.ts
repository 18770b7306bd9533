import { parsedUrl } from './parsedUrl';

/** By its registered name ("xn--…") where letters of another alphabet look like those of another site */
export const siteOf = (address: string) =>
  parsedUrl(/^https?:/i.test(address) ? address : `http://${address}`)?.hostname.replace(
    /^www\.|\.$/g,
    '',
  );
