import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '../../Image/Images';
import { loadAhead } from '../../utils/pictures/loadAhead';
import { useHasNetwork } from '../../utils/useHasNetwork';
import { whenIdle } from '../../utils/whenIdle';
import { AlarmStrip } from './AlarmStrip';

/** Once there is no connection, the picture that says so can't be had any more. */
const loadPicture = () => whenIdle(() => loadAhead([Images.NO_NETWORK]));

/** Stands above the screens while the phone has no connection. */
export const NoNetwork = () => {
  const hasNetwork = useHasNetwork();
  useEffect(loadPicture, []);
  if (hasNetwork) return null;
  return (
    <AlarmStrip title="components.noConnection" text="components.checkYourConnection">
      <Image source={Images.NO_NETWORK} style={styles.picture} />
    </AlarmStrip>
  );
};

const styles = StyleSheet.create({ picture: { height: 34, width: 34 } });
