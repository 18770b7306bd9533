/*
 * Shows a start picture until the profile query has answered, and a second later replaces itself
 * with the main stack. A failed request also gives the query a truthy value, a string, so the app
 * moves on without a profile too.
 */
import { useQuery } from '@tanstack/react-query';
import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { replace } from '../../navigation/navigationService';
import { defaultOrganization, OrganizationId } from '../../store/OrganizationId';
import { Colors } from '../../utils/colors';
import { height_screen, width_screen } from '../../utils/window';
import { meQuery } from './queries';

const HOLD = 1000;

// The phone keeps its own splash until the picture below is there. A later call would miss it.
preventAutoHideAsync();

export default function SplashScreen() {
  const { data: me } = useQuery(meQuery);

  useEffect(() => {
    if (!me) return;
    // Hides the phone's splash once more, for a picture that hasn't finished loading by now.
    const timer = setTimeout(() => {
      hide();
      replace('AppStack');
    }, HOLD);
    return () => clearTimeout(timer);
  }, [me]);

  // The string of a failed request names no organization, so it leads to the general picture.
  const organization = typeof me === 'object' ? defaultOrganization(me.org_member) : undefined;
  const isPartner = Number(organization?.org_id) === OrganizationId.RUXACARE;
  const picture = isPartner ? require('./logo_RuxaCareSplash.png') : require('./logozeva.png');

  return (
    <View style={styles.screen}>
      {me ? <Image source={picture} onLoadEnd={hide} style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1 },
  picture: { height: height_screen, width: width_screen },
});
