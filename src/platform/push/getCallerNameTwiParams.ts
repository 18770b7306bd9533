import { JsonString } from '../../utils/text';

/** The caller's name in a voice push; "" when there is none to read. */
export const getCallerNameTwiParams = (twiParams = '') => {
  try {
    const text = decodeURI(twiParams.replaceAll('params=', ''))
      .replaceAll('%3A', ':')
      .replaceAll('%2C', ',');
    const name = JsonString<{ zevaCallerName?: unknown }>(text)?.zevaCallerName;
    return typeof name === 'string' ? name.replaceAll('+', ' ') : '';
  } catch {
    return '';
  }
};
