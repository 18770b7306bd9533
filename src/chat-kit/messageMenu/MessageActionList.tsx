/*
 * Draws the actions it is given as a menu, one pressable row for each, in the order of the array.
 * It neither judges what is allowed nor runs anything: a press hands the whole action to
 * `onChoose`, and the caller decides about closing the overlay and calls `run`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import type { MessageAction } from './useMessageActions';

type Props = { actions: MessageAction[]; onChoose: (action: MessageAction) => void };

export const MessageActionList = ({ actions, onChoose }: Props) => (
  <View role="menu" style={[styles.list, { backgroundColor: colors.white }]}>
    {actions.map((action, index) => {
      // Deletion is recognised by its name and gets red for both icon and title. Another action
      // that should look like this has to be added to the comparison, since `MessageAction`
      // carries no such mark.
      const isDestructive = action.name === 'deleteMessage';
      return (
        <Pressable
          key={action.name}
          role="menuitem"
          onPress={() => onChoose(action)}
          style={({ pressed }) => [
            styles.action,
            index > 0 && { borderTopColor: colors.border, borderTopWidth: 1 },
            pressed && { backgroundColor: colors.white_smoke },
          ]}
        >
          <Icon name={action.icon} pathFill={isDestructive ? colors.accent_red : colors.grey} />
          <TranslatedText
            tx={action.title}
            style={[styles.title, { color: isDestructive ? colors.accent_red : colors.black }]}
          />
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  list: { borderRadius: 16, marginTop: 8, minWidth: '65%', overflow: 'hidden' },
  action: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 16,
    minHeight: 46,
    paddingHorizontal: 20,
    paddingVertical: 10,
  },
  title: { ...chatTexts.reading, flexShrink: 1 },
});
