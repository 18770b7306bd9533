import { newUUID } from '../../utils/newUUID';

/**
 * An iPhone shows a call twice, at its push and when the server has confirmed it. Both make the same
 * id of the 32 digits of its `callSid`, as `plugins/iphoneCalls` does for the push.
 */
export const uuidOfCall = (callSid: string) => {
  const [, ...parts] =
    callSid.toLowerCase().match(/^ca(.{8})(.{4})(.{4})(.{4})([\da-f]{12})$/) ?? [];
  return parts.length > 0 ? parts.join('-') : newUUID();
};
