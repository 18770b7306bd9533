/*
 * Encrypts a text for a group; a missing group is logged and rejected like other failures.
 */
import type { EThreeGroup } from './EThreeGroup';
import { logged } from './logged';

export const justEncrypt = (text: string, group: EThreeGroup | null | undefined) =>
  logged('Failed encrypting and signing', () => {
    if (!group) throw new Error('The group is missing');
    return group.encrypt(text);
  });
