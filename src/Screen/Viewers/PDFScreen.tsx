import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { PdfView } from '../../Components/files/PdfView';
import { DownArrowTitleHeader } from '../../Components/headers/DownArrowTitleHeader';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import type { ViewerParams } from './routes';

/** The report of a case meeting. */
const PDFScreen = () => {
  const t = useText();
  const navigation = useNavigation();
  const { url } = useRoute<RouteProp<ViewerParams, 'PDFScreen'>>().params;
  return (
    <View style={styles.screen}>
      <DownArrowTitleHeader navigation={navigation} title={t('PDFScreen.title')} />
      <PdfView url={url} />
    </View>
  );
};

export default PDFScreen;

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1, paddingBottom: 50 },
});
