import { useState } from 'react';
import { shallow } from 'zustand/shallow';

/**
 * Returns the previous object as long as none of its entries has changed, so that its readers
 * aren't redrawn.
 */
export const useUnchanged = <Value extends object>(value: Value) => {
  const [held, hold] = useState(value);
  if (shallow(held, value)) return held;
  hold(value);
  return value;
};
