import { ActivityIndicator, StyleSheet } from 'react-native';
import type { Circle } from '../../../api/records/circles';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { useCircleChat } from './useCircleChat';

/** Leads to the circle's chat. While that is being looked for, the rest of the page can be used. */
export const CircleChatButton = ({ circle }: { circle: Circle }) => {
  const t = useText();
  const { isBusy, open } = useCircleChat(circle);
  if (isBusy)
    return (
      <ActivityIndicator
        aria-label={t('CustomTabbar.chat')}
        color={Colors.blue_primary}
        style={styles.waiting}
      />
    );
  return <IconButton icon={Images.CHAT_CIRCLE} label={t('CustomTabbar.chat')} onPress={open} />;
};

const styles = StyleSheet.create({ waiting: { height: 32, width: 32 } });
