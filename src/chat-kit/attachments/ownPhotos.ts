/** A message holds ten photos. */
const KEPT = 10;

/** Where the doctor's latest photos lie on this phone, by their addresses at the service */
const places = new Map<string, string>();

/** The service's address without the size that is asked for */
const nameOf = (address: string) => address.split('?')[0] ?? '';

export const rememberOwnPhoto = (address: string, place: string) => {
  places.set(nameOf(address), place);
  for (const oldest of [...places.keys()].slice(0, -KEPT)) places.delete(oldest);
};

/** Nobody has to load his own photo from the service, which he may not reach before it is sent. */
export const ownPhoto = (address: string) => places.get(nameOf(address));
