/*
 * Returns the pictures unchanged; the call has the compiler check them and keep their exact keys.
 */
import type { ImageRequireSource } from 'react-native';

export const registry = <Key extends string>(pictures: Readonly<Record<Key, ImageRequireSource>>) =>
  pictures;
