import { useQuery } from '@tanstack/react-query';
import { hide } from 'expo-splash-screen';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { loadPart } from '../../Components/frame/lazyPart';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { meQuery } from '../../session/meQuery';
import { useDoctorInfo } from '../../session/useDoctorInfo';
import { Colors } from '../../utils/colors';
import { height_screen, width_screen } from '../../utils/window';
import { useHomeData } from '../Home/queries';
import { homes, kindOfHome } from '../Home/routes';

const HOLD = 1000;

/** Draws nothing: reads what the home shows while the picture stands. */
const HomeData = () => {
  useHomeData();
  return null;
};

/** Shown at the start, until the profile has been loaded or has taken too long. */
export default function SplashScreen() {
  const { replace } = useOwnScreen();
  const { data: me } = useQuery(meQuery);

  useEffect(() => {
    if (!me) return;
    const timer = setTimeout(() => {
      hide();
      replace('AppStack');
    }, HOLD);
    return () => clearTimeout(timer);
  }, [me, replace]);

  const known = useDoctorInfo();
  const profile = typeof me === 'object' ? me : undefined;
  const home = kindOfHome(profile ?? known);
  // Request the home's code before the session's services use the connection. If that fails, it is
  // loaded again when it is drawn.
  useEffect(() => {
    loadPart(homes[home].load).catch(() => {});
  }, [home]);

  const picture =
    profile && home === 'partner'
      ? require('./logo_RuxaCareSplash.png')
      : require('./logozeva.png');

  return (
    <View style={styles.screen}>
      <Image source={picture} resizeMode="contain" onLoadEnd={hide} style={styles.picture} />
      {profile && home === 'default' ? <HomeData /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1 },
  picture: { height: height_screen, width: width_screen },
});
