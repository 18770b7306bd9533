import type { ModalProps } from 'react-native';

export type NamedModalProps = ModalProps & {
  /** What a screen reader says of what has opened. */
  label: string;
};
