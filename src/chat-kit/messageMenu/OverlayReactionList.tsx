/*
 * Shows one button for each supported reaction and passes the type of the pressed one to
 * `onChoose`, which decides between giving and withdrawing it. The buttons grow in one after the
 * other, beginning with the last: if there were five, their delays would be 160, 120, 80, 40 and 0
 * milliseconds.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { supportedReactions } from '../message/reactions';
import { GrowIn } from './GrowIn';

/** Between one reaction and the one before it, in milliseconds */
const STEP = 40;

type Props = { message: ChatMessage; onChoose: (type: string) => void };

/** The reactions to choose from; the doctor's own ones stand out. */
export const OverlayReactionList = ({ message, onChoose }: Props) => {
  const t = useText();
  // Without `own_reactions` this is empty, and no button is marked as given.
  const own = message.own_reactions?.map(({ type }) => type) ?? [];
  return (
    <View style={[styles.list, { backgroundColor: colors.white }]}>
      {supportedReactions.map(({ type, icon, name }, index) => {
        const isOwn = own.includes(type);
        return (
          <GrowIn key={type} delay={STEP * (supportedReactions.length - 1 - index)}>
            <Pressable
              role="button"
              aria-label={t(name)}
              aria-pressed={isOwn}
              onPress={() => onChoose(type)}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            >
              <Icon name={icon} pathFill={isOwn ? colors.accent_blue : colors.grey} />
            </Pressable>
          </GrowIn>
        );
      })}
    </View>
  );
};

/**
 * `pressed` enlarges a button from 48 to 72 on the screen, but a transform doesn't change the
 * layout, so its neighbours stay where they are.
 */
const styles = StyleSheet.create({
  list: { borderRadius: 24, flexDirection: 'row', marginBottom: 8, paddingHorizontal: 8 },
  button: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  pressed: { transform: [{ scale: 1.5 }] },
});
