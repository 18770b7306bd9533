import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getColor } from '../../utils/colors';
import { LoadFailed } from '../lists/LoadFailed';
import { ZoomPicture, type ZoomPictureProps } from './zoom/ZoomPicture';

type Props = Omit<ZoomPictureProps, 'onLoad' | 'onError'>;

/** A picture fitted into the space that there is, to be zoomed and moved. */
export const ZoomArea = (props: Props) => {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (state === 'failed')
    return (
      <View style={[styles.area, styles.failure]}>
        <LoadFailed onReload={() => setState('loading')} />
      </View>
    );
  return (
    <View style={styles.area}>
      <ZoomPicture {...props} onLoad={() => setState('shown')} onError={() => setState('failed')} />
      {state === 'loading' ? (
        <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  area: { flex: 1 },
  /** Clear of what lies over the edges of a picture */
  failure: { justifyContent: 'center' },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
