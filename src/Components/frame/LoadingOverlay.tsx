import { Image, StyleSheet, View } from 'react-native';
import { ProductLogo } from '../../Image/ProductLogo';
import { Colors } from '../../utils/colors';
import { taps } from '../../utils/taps';

/** What it has covered comes into sight as it goes. */
const uncover = (cover: { parentElement: unknown } | null) => {
  const covered = cover?.parentElement;
  return () => taps.appear(covered);
};

/** Covers its parent while the back end is awaited, so that nothing beneath can be touched. */
export const LoadingOverlay = () => (
  <View ref={uncover} role="progressbar" aria-busy style={styles.cover}>
    <Image source={require('./backdrop.png')} resizeMode="stretch" style={styles.backdrop} />
    <View style={styles.box}>
      <Image source={require('./loading.gif')} style={styles.animation} />
      <View style={styles.logo}>
        <ProductLogo />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 99,
  },
  backdrop: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  box: { backgroundColor: Colors.white, borderRadius: 12, padding: 8 },
  animation: { height: 64, width: 64 },
  logo: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
