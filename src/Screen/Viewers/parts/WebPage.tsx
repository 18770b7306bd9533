import { openBrowserAsync } from 'expo-web-browser';
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LastingWebView } from '../../../Components/frame/LastingWebView';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { isOwnAddress } from '../../../utils/isOwnAddress';
import { isWebAddress } from '../../../utils/isWebAddress';
import { showAlert } from '../../../utils/showAlert';

export type WebPageProps = {
  url: string;
  title?: string;
  /** Stands over the page until it has loaded for the first time. */
  spinner?: ReactElement;
  /** Tells the address of each page that a link leads to, where the system tells it. */
  onMove?: (address: string) => void;
};

/**
 * Pages of others open in the system's browser, above the app: on Android a page within the app may
 * use the camera and the microphone whenever the app may.
 */
export const WebPage = (props: WebPageProps) => {
  const t = useText();
  if (!isWebAddress(props.url)) return <EmptyList label={t('utils.alertAddress')} />;
  return isOwnAddress(props.url) ? <OwnPage {...props} /> : <OutsidePage {...props} />;
};

const openOutside = (url: string) =>
  openBrowserAsync(url).catch(() => void showAlert('utils.alertAddress'));

const OwnPage = ({ url, spinner, onMove }: WebPageProps) => {
  const [isLoaded, setIsLoaded] = useState(false);
  /** Android doesn't name the frame: it asks only about the page's own. */
  const mayLoad = (address: string, isTopFrame = true) => {
    if (!isTopFrame || !/^https?:/i.test(address) || isOwnAddress(address)) return true;
    void openOutside(address);
    return false;
  };
  return (
    <View style={styles.page}>
      <LastingWebView
        source={{ uri: url }}
        // Links that want a window of their own come here, too.
        setSupportMultipleWindows={false}
        onShouldStartLoadWithRequest={(page) => mayLoad(page.url, page.isTopFrame)}
        onLoadEnd={() => setIsLoaded(true)}
        onNavigationStateChange={(state) => onMove?.(state.url)}
      />
      {isLoaded ? null : spinner}
    </View>
  );
};

/** There is nothing to see behind the browser, so the screen before it is there when it closes. */
const OutsidePage = ({ url, spinner }: WebPageProps) => {
  const screen = useOwnScreen();
  const open = useEffectEvent(async () => {
    await openOutside(url);
    screen.goBack();
  });
  useEffect(() => void open(), []);
  return <View style={styles.page}>{spinner}</View>;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
