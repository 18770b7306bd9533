import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { useText } from '../../../i18n/useText';
import { isWebAddress } from '../../../utils/isWebAddress';
import type { WebPageProps } from './WebPage';

const ALLOWED = 'allow-downloads allow-forms allow-modals allow-popups allow-scripts';

/** A stored page from our own address must not reach the app's session; others keep their own. */
const rightsOf = (url: string) =>
  new URL(url).origin === location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`;

/** A page in a frame. Browsers don't tell where its links lead, so `onMove` stays silent. */
export const WebPage = ({ url, title, spinner }: WebPageProps) => {
  const t = useText();
  const [isLoaded, setIsLoaded] = useState(false);
  if (!isWebAddress(url)) return <EmptyList label={t('utils.alertAddress')} />;

  return (
    <View style={styles.page}>
      <iframe
        src={url}
        title={title || url}
        sandbox={rightsOf(url)}
        onLoad={() => setIsLoaded(true)}
        style={{ border: 0, flex: 1 }}
      />
      {isLoaded ? null : spinner}
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
