import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { BackHeader } from '../../Components/headers/BackHeader';
import { getColor } from '../../utils/colors';
import { WebPage } from './parts/WebPage';
import type { ViewerParams } from './routes';

const WebViewScreen = () => {
  const navigation = useNavigation();
  const { title, url } = useRoute<RouteProp<ViewerParams, 'WebViewScreen'>>().params;
  return (
    <ScreenFrame>
      <BackHeader goback={navigation.goBack} title={title} />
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

const styles = StyleSheet.create({
  spinner: { left: 0, position: 'absolute', right: 0, top: 24 },
});
