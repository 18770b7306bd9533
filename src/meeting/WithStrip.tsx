/*
 * Lays out a room's view: the children fill the inner frame with the silence notice after them,
 * and the strip follows. One measured width sets both the outer frame's direction and the strip's
 * orientation, so the two change together.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsWide } from '../utils/useOwnWidth';
import { SilenceNotice } from './SilenceNotice';
import { Strip } from './Strip';
import type { RoomAccess } from './useRoom';

type Props = Omit<ComponentProps<typeof Strip>, 'isVertical'> & {
  room?: RoomAccess;
  children: ReactNode;
};

/** What everybody looks at, with the small pictures below it, or beside it in a wide window. */
export const WithStrip = ({ room, children, ...strip }: Props) => {
  const { isWide, onLayout } = useIsWide();
  return (
    <View onLayout={onLayout} style={[styles.frame, isWide && styles.row]}>
      <View style={styles.frame}>
        {children}
        <SilenceNotice room={room} />
      </View>
      <Strip {...strip} isVertical={isWide} />
    </View>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 }, row: { flexDirection: 'row' } });
