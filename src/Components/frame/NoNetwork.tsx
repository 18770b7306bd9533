import { useNetInfo } from '@react-native-community/netinfo';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { TranslatedText } from '../texts/TranslatedText';

/** Lies over the top of the app while the phone has no connection. */
export const NoNetwork = () => {
  const { isConnected } = useNetInfo();
  const insets = useSafeAreaInsets();
  if (isConnected !== false) return null;
  return (
    <View role="alert" style={[styles.strip, { paddingTop: insets.top + 9 }]}>
      <View style={styles.texts}>
        <TranslatedText tx="components.noConnection" style={styles.title} />
        <TranslatedText tx="components.checkYourConnection" style={styles.text} />
      </View>
      <Image source={Images.NO_NETWORK} style={styles.picture} />
    </View>
  );
};

const RED = '#BF1C00';

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: '#FDD6D3',
    flexDirection: 'row',
    left: 0,
    paddingBottom: 9,
    paddingHorizontal: 16,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
    zIndex: 100,
  },
  texts: { flex: 1 },
  title: { color: RED, fontFamily: FontPicker.Inter.bold, fontSize: 16 },
  text: { color: RED, fontFamily: FontPicker.normal, fontSize: 14 },
  picture: { height: 34, width: 34 },
});
