import { withTimeout } from '../../../utils/withTimeout';

const PATIENCE = 4000;

/**
 * Seconds since the document at an address was issued, by its server's clock: an older copy shows
 * what no longer holds. Nothing while the server can't be asked, so that the copy has to do.
 */
export const documentAge = async (url: string) => {
  try {
    const { ok, headers } = await withTimeout(PATIENCE, fetch(url, { method: 'HEAD' }));
    const timeOf = (name: string) => Date.parse(headers.get(name) ?? '');
    // A server that doesn't tell may have issued it just now.
    return ok ? Math.max(1, (timeOf('Date') - timeOf('Last-Modified')) / 1000 || 1) : undefined;
  } catch {
    return undefined;
  }
};
