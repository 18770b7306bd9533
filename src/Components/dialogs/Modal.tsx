import { useState } from 'react';
import { Modal as PhoneModal, StyleSheet } from 'react-native';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';
import { Appearing } from '../frame/Appearing';
import { noHeader, OldNotes } from '../headers/oldNotes';
import type { NamedModalProps } from './namedModalProps';

/**
 * A sheet of a screen: hidden while another screen is in front, and unchanged when the doctor comes
 * back. Android closes the sheet's window together with its screen and reopens it only if a window
 * property has changed, so we flip `hardwareAccelerated` each time the screen comes back.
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
        <OldNotes value={noHeader}>{children}</OldNotes>
      </Appearing>
    </PhoneModal>
  );
};

const styles = StyleSheet.create({ whole: { flex: 1 }, away: { display: 'none' } });
