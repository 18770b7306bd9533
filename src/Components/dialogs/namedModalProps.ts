import type { ModalProps } from 'react-native';

/** Without what a browser's modal doesn't tell */
export type NamedModalProps = Omit<ModalProps, 'onShow' | 'onDismiss'> & {
  /** What a screen reader says of what has opened. */
  label: string;
  /** A question or bad news, which a screen reader reads to the end */
  role?: 'alertdialog';
  /** The id of a text that is read as well */
  'aria-describedby'?: string;
};
