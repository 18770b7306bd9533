import { tameText } from '../../utils/tameText';

const NAMES = ['name', 'username'];

/**
 * Changes what has just come from the service: any member can have written the name of a channel, and
 * each doctor his own, so that they turn or hide what stands beside them.
 */
export const tameNames = <Received>(received: Received): Received => {
  if (!received || typeof received !== 'object') return received;
  const record = received as Record<string, unknown>;
  for (const [field, value] of Object.entries(record))
    if (typeof value !== 'string') tameNames(value);
    else if (NAMES.includes(field)) record[field] = tameText(value, 1);
  return received;
};
