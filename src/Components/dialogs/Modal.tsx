import { Modal as PhoneModal } from 'react-native';
import type { NamedModalProps } from './namedModalProps';

export const Modal = ({ label, ...modal }: NamedModalProps) => (
  <PhoneModal {...modal} aria-label={label} />
);
