/*
 * Lays a centred white box with the role of a dialog over its parent, above a backdrop whose press
 * calls `onClose`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { Backdrop } from '../dialogs/Backdrop';

type Props = { title: string; onClose: () => void; children: ReactNode };

/** What has been found under a code, over the camera. The header above stays in reach. */
export const ScanResult = ({ title, onClose, children }: Props) => {
  return (
    <View style={styles.layer}>
      <Backdrop onPress={onClose} />
      <View role="dialog" aria-label={title} style={styles.box}>
        {children}
      </View>
    </View>
  );
};

/**
 * The padding of 24 keeps the box off the edges: a parent 360 wide leaves it 312, and in one 500
 * wide it stops at 400.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
  },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 14,
    gap: 12,
    maxWidth: 400,
    padding: 20,
    width: '100%',
  },
});
