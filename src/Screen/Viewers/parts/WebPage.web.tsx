import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { openLentTab } from '../../../utils/files/lentTabs.web';
import { isOwnAddress } from '../../../utils/isOwnAddress';
import { isWebAddress } from '../../../utils/isWebAddress';
import { siteOf } from '../../../utils/siteOf';
import type { WebPageProps } from './WebPage';

/**
 * A frame shows no address: a colleague's page could pass for the app in it, and ask for the
 * password. So pages of others get a tab of their own.
 */
export const WebPage = (props: WebPageProps) => {
  const t = useText();
  if (!isWebAddress(props.url)) return <EmptyList label={t('utils.alertAddress')} />;
  return isOwnAddress(props.url) ? <OwnPage {...props} /> : <OutsidePage {...props} />;
};

const ALLOWED = 'allow-downloads allow-forms allow-modals allow-popups allow-scripts';

/** A stored page from our own address must not reach the app's session; others keep their own. */
const rightsOf = (url: string) =>
  new URL(url).origin === location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`;

/** A page in a frame. Browsers don't tell where its links lead, so `onMove` stays silent. */
const OwnPage = ({ url, title, spinner }: WebPageProps) => {
  const [isLoaded, setIsLoaded] = useState(false);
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

/** Some browsers open a tab only right after a press. */
const OutsidePage = ({ url }: WebPageProps) => {
  const screen = useOwnScreen();
  const [isBlocked, setBlocked] = useState(false);
  const open = () => {
    if (openLentTab(url)) screen.goBack();
    else setBlocked(true);
  };
  const openAtOnce = useEffectEvent(open);
  useEffect(() => openAtOnce(), []);
  if (!isBlocked) return null;
  return (
    <View style={styles.blocked}>
      <Text style={textStyles.text}>{siteOf(url)}</Text>
      <PrimaryButton tx="common.openInBrowser" onPress={open} />
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 }, blocked: { gap: 16, padding: 16 } });
