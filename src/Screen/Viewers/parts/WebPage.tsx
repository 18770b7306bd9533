import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { useText } from '../../../i18n/useText';
import { isWebAddress } from '../../../utils/isWebAddress';

export type WebPageProps = {
  url: string;
  title?: string;
  /** Stands over the page until it has loaded for the first time. */
  spinner?: ReactElement;
  /** Tells the address of each page that a link leads to, where the system tells it. */
  onMove?: (address: string) => void;
};

export const WebPage = ({ url, spinner, onMove }: WebPageProps) => {
  const t = useText();
  const [isLoaded, setIsLoaded] = useState(false);
  if (!isWebAddress(url)) return <EmptyList label={t('utils.alertAddress')} />;

  return (
    <View style={styles.page}>
      <WebView
        source={{ uri: url }}
        onLoadEnd={() => setIsLoaded(true)}
        onNavigationStateChange={(state) => onMove?.(state.url)}
      />
      {isLoaded ? null : spinner}
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
