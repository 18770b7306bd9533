import { type Context, createContext, useContext } from 'react';

/** The value of a context that nobody provides. */
const DEFAULT_BASE_CONTEXT_VALUE = {};

export const createKitContext = <Value extends object>() =>
  createContext(DEFAULT_BASE_CONTEXT_VALUE as Value);

/** For a context without which a part can't work; `host` is the component that provides it. */
export const useProvided = <Value extends object>(
  context: Context<Value>,
  name: string,
  host: string,
) => {
  const value = useContext(context);
  if (value === DEFAULT_BASE_CONTEXT_VALUE)
    throw new Error(
      `The use${name} hook was called outside the ${name} Provider. Make sure you have configured ${host} component correctly`,
    );
  return value;
};
