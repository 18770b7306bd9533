/*
 * Wraps a stack's screens so that `Appearing` learns whether each is the focused one.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Appearing } from '../../Components/frame/Appearing';
import { useIsFocusedScreen } from '../useIsFocusedScreen';

/**
 * A component of its own, so that the focus hook runs inside the screen it is asked about.
 */
const Place = ({ children }: { children: ReactNode }) => (
  <Appearing isSeen={useIsFocusedScreen()} style={styles.screen}>
    {children}
  </Appearing>
);

/** Around each screen of a stack */
export const screenLayout = ({ children }: { children: ReactNode }) => <Place>{children}</Place>;

const styles = StyleSheet.create({ screen: { flex: 1 } });
