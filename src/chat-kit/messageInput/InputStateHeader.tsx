/*
 * Draws the line above the text box that tells what the composer is busy with: changing a message
 * or answering one. Both headers share one layout and differ in icon, title and the composer
 * method that their close button calls. They don't check whether they apply; whoever draws them
 * decides that from the composer's state.
 */
import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon, type IconName } from '../icons/Icon';
import { KitButton } from '../icons/KitButton';
import { useMessageInputContext } from './MessageInputContext';

/**
 * `title` is a key for the translations, not a text to be shown as it is.
 */
type Props = { icon: IconName; title: TextKey; onClose: () => void };

const InputStateHeader = ({ icon, title, onClose }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <Icon name={icon} pathFill={colors.grey_gainsboro} style={styles.icon} />
      <TranslatedText tx={title} style={chatTexts.strong} />
      <KitButton
        icon="CircleClose"
        label={t('common.close')}
        color={colors.grey}
        onPress={onClose}
      />
    </View>
  );
};

/** Closing it leaves the message as it was. */
export const InputEditingStateHeader = () => {
  // Only the composer is asked to stop; no request to change the message goes out from here.
  const { composer } = useMessageInputContext();
  return (
    <InputStateHeader
      icon="Edit"
      title="Channel.editingMessage"
      onClose={() => composer.stopEditing()}
    />
  );
};

/** Closing it keeps what has been written. */
export const InputReplyStateHeader = () => {
  // `quote` is called without a message, as there is nothing to answer any more.
  const { composer } = useMessageInputContext();
  return (
    <InputStateHeader
      icon="CurveLineLeftUp"
      title="Channel.replyToMessage"
      onClose={() => composer.quote()}
    />
  );
};

/**
 * Spreads the three parts over the width: icon at the left, title between, button at the right.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  icon: { marginHorizontal: 10 },
});
