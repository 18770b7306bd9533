import type { TextKey } from '../../i18n/textKey';

/** Which is too long only the server says; the text `alertAmount` names both limits. */
const SHORTEST_PASSWORD = 6;

export type PasswordRow = 'oldPassword' | 'newPassword1' | 'newPassword2';

/** Nothing is wrong with a row that is still empty. */
export const checkPassword = (
  row: PasswordRow,
  passwords: Record<PasswordRow, string>,
): TextKey | undefined => {
  const value = passwords[row];
  if (!value) return undefined;
  if (row === 'newPassword2') {
    return value === passwords.newPassword1 ? undefined : 'ChangePassword.alertCompare';
  }
  return value.length < SHORTEST_PASSWORD ? 'ChangePassword.alertAmount' : undefined;
};
