import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';
import { loadAhead } from '../../utils/pictures/loadAhead';
import { useHasNetwork } from '../../utils/useHasNetwork';
import { whenIdle } from '../../utils/whenIdle';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { wholeWidth } from './wholeWindow';

/** Once there is no connection, the picture that says so can't be had any more. */
const loadPicture = () => whenIdle(() => loadAhead([Images.NO_NETWORK]));

/** Stands above the screens while the phone has no connection. */
export const NoNetwork = () => {
  const hasNetwork = useHasNetwork();
  const insets = useSafeAreaInsets();
  useEffect(loadPicture, []);
  if (hasNetwork) return null;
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

const RED = Colors.red_635;

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: Colors.red_220,
    flexDirection: 'row',
    paddingBottom: 9,
    ...wholeWidth(16),
  },
  texts: { flex: 1 },
  title: { ...textStyles.heading, color: RED },
  text: { ...textStyles.text, color: RED },
  picture: { height: 34, width: 34 },
});
