import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getColor } from '../../utils/colors';
import { LoadFailed } from '../lists/LoadFailed';
import { ZoomPicture, type ZoomPictureProps } from './zoom/ZoomPicture';

type Props = Omit<ZoomPictureProps, 'onLoad' | 'onError'> & {
  /** Shown where `uri` can't be had. */
  orElse?: string;
  onFail?: () => void;
};

/** A picture fitted into the space that there is, to be zoomed and moved. */
export const ZoomArea = ({ uri, orElse, onFail, ...props }: Props) => {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [failed, setFailed] = useState<string>();
  const source = (failed === uri && orElse) || uri;
  const reload = () => {
    setFailed(undefined);
    setState('loading');
  };
  const fail = () => {
    if (orElse && source === uri) return setFailed(uri);
    setState('failed');
    onFail?.();
  };
  if (state === 'failed')
    return (
      <View style={[styles.area, styles.failure]}>
        <LoadFailed onReload={reload} />
      </View>
    );
  return (
    <View style={styles.area}>
      <ZoomPicture {...props} uri={source} onLoad={() => setState('shown')} onError={fail} />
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
