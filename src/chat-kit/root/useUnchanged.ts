import { useState } from 'react';
import { shallow } from 'zustand/shallow';

/** The same record as before while none of its entries has changed, so that its readers stay as they are. */
export const useUnchanged = <Value extends object>(value: Value) => {
  const [held, hold] = useState(value);
  if (shallow(held, value)) return held;
  hold(value);
  return value;
};
