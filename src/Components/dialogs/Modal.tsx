import { useState } from 'react';
import { Modal as PhoneModal, StyleSheet } from 'react-native';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';
import { Appearing } from '../frame/Appearing';
import type { NamedModalProps } from './namedModalProps';

/**
 * Belongs to its screen: out of sight while another one is in front, and there again, as it was. An
 * Android phone closes the window of a sheet together with its screen, but opens a new one only when
 * the sheet itself needs another kind of window.
 */
export const Modal = ({ label, children, ...modal }: NamedModalProps) => {
  const isInFront = useIsFocusedScreen();
  const [wasInFront, setInFront] = useState(isInFront);
  const [isOtherWindow, setOtherWindow] = useState(false);
  if (isInFront !== wasInFront) {
    setInFront(isInFront);
    if (isInFront) setOtherWindow(!isOtherWindow);
  }
  return (
    <PhoneModal {...modal} aria-label={label} hardwareAccelerated={isOtherWindow}>
      <Appearing isSeen={isInFront} style={[styles.whole, !isInFront && styles.away]}>
        {children}
      </Appearing>
    </PhoneModal>
  );
};

const styles = StyleSheet.create({ whole: { flex: 1 }, away: { display: 'none' } });
