import type { ChatRequestError } from '../chat/records';
import { FileGone } from './KeptFiles';

/** The doctor has to wait before he may write again. */
const SLOW_MODE = 60;

/** Another try may find the doctor signed in again, or a service that has the time. */
const PASSES = [401, 408, 425, 429];

/** It would be the same at every try, and what waits behind it would never go. */
const isRefusal = (failure: unknown) => {
  if (failure instanceof FileGone) return true;
  const { status = 0, data } = (failure as ChatRequestError).response ?? {};
  const isFinal = status >= 400 && status < 500 && !PASSES.includes(status);
  return isFinal && data?.code !== SLOW_MODE;
};

/** Nothing when it was refused for good; other failures go on to the caller. */
export const unlessRefused = async <Value>(request: Promise<Value>) => {
  try {
    return await request;
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
};
