import type { ModalProps } from 'react-native';

export type NamedModalProps = ModalProps & {
  /** What a screen reader says of what has opened. */
  label: string;
  /** A question or bad news, which a screen reader reads to the end */
  role?: 'alertdialog';
  /** The id of a text that is read as well */
  'aria-describedby'?: string;
};
