/*
 * Shows a web page and, if the route allows it, offers to open it in the browser. `WebPage`
 * reports each move through `onMove`, and `address` keeps the latest, so the browser continues
 * where the doctor is and not at the first page.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { alert } from '../../utils/alert';
import { getColor } from '../../utils/colors';
import { openUrl } from '../../utils/files/openUrl';
import { isWebAddress } from '../../utils/isWebAddress';
import { siteOf } from '../../utils/siteOf';
import { WebPage } from './parts/WebPage';
import type { ViewerParams } from './routes';

const WebViewer = () => {
  const t = useText();
  const screen = useOwnScreen();
  const { title, url, canOpenWeb } = useRoute<RouteProp<ViewerParams, 'WebViewer'>>().params;
  // Starts as the route's `url` and stays so where `onMove` tells nothing, as in a browser's
  // frame.
  const [address, setAddress] = useState(url);

  const openInBrowser = async () => {
    try {
      // Thrown to reach the `catch` below, so an unusable address and a failed opening end in the
      // same alert, with this screen still open.
      if (!isWebAddress(address)) throw new Error('No web address');
      await openUrl(address);
      // Comes after the wait, so the screen closes only once `openUrl` has succeeded.
      screen.goBack();
    } catch {
      alert(t('utils.alertAddress'));
    }
  };

  // `WebPage` keeps getting `url`, not `address`: passing each move back as the source could load
  // the page again.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={title}
        unseenTitle={siteOf(url)}
        RightComponents={
          canOpenWeb ? (
            <IconButton
              icon={Images.DOCTOR_CIRCLE_DRAWER}
              label={t('common.openInBrowser')}
              onPress={openInBrowser}
            />
          ) : null
        }
      />
      <WebPage
        url={url}
        title={title}
        onMove={setAddress}
        spinner={
          <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
        }
      />
    </ScreenFrame>
  );
};

export default WebViewer;

const styles = StyleSheet.create({ spinner: { ...StyleSheet.absoluteFill } });
