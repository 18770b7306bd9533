import type { IncomingMessage } from 'node:http';
import { hostname } from 'node:os';

const hostOf = (address: string) => URL.parse(address)?.hostname;

/** Only this machine and its network give such names. Any other may belong to a foreign page. */
const isNearby = (name: string) =>
  /^(\[.*\]|[\d.]+|[^.]+|.*\.(home\.arpa|internal|lan|local))$/.test(name) || name === hostname();

/**
 * Whether a page of somebody else's site sends this, in the browser of whoever runs the sandbox. The
 * app itself may come from another port (live reload) or through a proxy. Phones name no origin.
 */
export const isForeign = ({ headers }: IncomingMessage) => {
  const { origin, host } = headers;
  if (origin === undefined || headers['sec-fetch-site'] === 'same-origin') return false;
  const page = hostOf(origin);
  return !page || page !== hostOf(`http://${host}`) || !isNearby(page);
};
