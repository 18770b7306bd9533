import type { ChatRequestError } from '../chat/records';
import { FileGone } from './KeptFiles';

/** The service's error code for slow mode: the message can be sent later. */
const SLOW_MODE = 60;

/** HTTP errors that may pass: an expired token, a timeout, an overloaded service */
const PASSES = [401, 408, 425, 429];

/** A final refusal. Repeating it would never work, and would block all tasks behind it. */
const isRefusal = (failure: unknown) => {
  if (failure instanceof FileGone) return true;
  const { status = 0, data } = (failure as ChatRequestError).response ?? {};
  const isFinal = status >= 400 && status < 500 && !PASSES.includes(status);
  return isFinal && data?.code !== SLOW_MODE;
};

/**
 * Resolves with nothing if the request was refused for good. Any other failure is rethrown, so that
 * the request is tried again.
 */
export const unlessRefused = async <Value>(request: Promise<Value>) => {
  try {
    return await request;
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
};
