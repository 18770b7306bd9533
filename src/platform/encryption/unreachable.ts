const NAME = 'UnreachableError';

/** What becomes of a request to the key service that got no answer */
export const unreachable = { name: NAME };

/** It may work with the next connection. */
export const isUnreachable = ({ name }: Error) => name === NAME;
