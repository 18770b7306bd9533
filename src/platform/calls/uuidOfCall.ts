import { newUUID } from '../../utils/newUUID';

/**
 * The phone's id for a call, made of the 32 digits of its `callSid`. An iPhone shows a call twice,
 * when the push comes and when the server has confirmed it; `plugins/iphoneCalls` makes the same id
 * for the push, so that it stays one call.
 */
export const uuidOfCall = (callSid: string) => {
  const [, ...parts] =
    callSid.toLowerCase().match(/^ca(.{8})(.{4})(.{4})(.{4})([\da-f]{12})$/) ?? [];
  return parts.length > 0 ? parts.join('-') : newUUID();
};
