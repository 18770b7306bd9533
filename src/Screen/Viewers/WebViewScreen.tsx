/*
 * Shows a web page under a header with a back button, and a spinner until the page has loaded.
 * `WebPage` judges the address, and the header gets its site as `unseenTitle`.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { BackHeader } from '../../Components/headers/BackHeader';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { getColor } from '../../utils/colors';
import { siteOf } from '../../utils/siteOf';
import { WebPage } from './parts/WebPage';
import type { ViewerParams } from './routes';

const WebViewScreen = () => {
  const { goBack } = useOwnScreen();
  const { title, url, patient } = useRoute<RouteProp<ViewerParams, 'WebViewScreen'>>().params;
  return (
    <ScreenFrame>
      <BackHeader goback={goBack} title={title} subTitle={patient} unseenTitle={siteOf(url)} />
      <WebPage
        url={url}
        title={title}
        spinner={
          <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
        }
      />
    </ScreenFrame>
  );
};

export default WebViewScreen;

/**
 * Positioned absolutely, because `WebPage` renders the spinner beside the page: it then lies over
 * the page's top, 24 from the edge, instead of taking height from it.
 */
const styles = StyleSheet.create({
  spinner: { left: 0, position: 'absolute', right: 0, top: 24 },
});
