/*
 * Draws the suggestions that the store holds as a card over the composer. When they change, the
 * composer's position is measured, and the free room above it limits the height of the card. The
 * kind of trigger decides what is shown: people as rows without a header, emojis as rows under a
 * header, commands as a header alone. A tap on a row hands its item to the `choose` function that
 * the text box uses too.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { type HostInstance, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../Components/buttons/Touchable';
import { useText } from '../../i18n/useText';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import type { Suggestion } from '../composer/findSuggestions';
import type { Trigger } from '../composer/findTrigger';
import { Icon } from '../icons/Icon';
import { Avatar } from '../message/Avatar';
import { useComposerState } from './MessageInputContext';
import { useChooseSuggestion } from './useSuggestions';

const HEIGHT = 250;
/**
 * Kept free above and below the card. With a room of 200 it may be 200 - 16 = 184 high, with 400
 * it stops at 250, and with 10 the result of -6 is raised to 0.
 */
const GAP = 8;

type Props = { composerView: RefObject<HostInstance | null> };

/**
 * Floats above the composer, as high as there is room, while the doctor is about to name somebody or
 * something.
 */
export const AutoCompleteSuggestionList = ({ composerView }: Props) => {
  const suggestions = useComposerState((state) => state.suggestions);
  const choose = useChooseSuggestion();
  // Until the first measurement the card has a greatest height of 0 and can't be seen.
  const [room, setRoom] = useState(0);
  // Browsers don't tell that a keyboard has moved the composer.
  useLayoutEffect(() => {
    // The second value is the distance from the top of the parent view, which is the room above
    // the composer.
    if (suggestions) composerView.current?.measure((_left, top) => setRoom(top));
  }, [composerView, suggestions]);
  // Covers both no trigger at all and a trigger that nothing fits. It stands below the hooks,
  // which must run in the same order at each drawing.
  if (!suggestions?.items.length) return null;
  const { trigger, items } = suggestions;
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: colors.white, maxHeight: Math.max(0, Math.min(room - 2 * GAP, HEIGHT)) },
      ]}
    >
      <ScrollView keyboardShouldPersistTaps="always">
        <AutoCompleteSuggestionHeader {...trigger} />
        {trigger.type === 'command'
          ? null
          : items.map((item) => (
              <Touchable
                key={'id' in item ? item.id : item.name}
                onPress={() => choose(item)}
                style={styles.row}
              >
                <AutoCompleteSuggestionItem item={item} />
              </Touchable>
            ))}
      </ScrollView>
    </View>
  );
};

/**
 * Takes the trigger's fields as props. Emojis repeat the query, so that the doctor sees what is
 * being matched.
 */
const AutoCompleteSuggestionHeader = ({ type, query }: Trigger) => {
  const t = useText();
  if (type === 'mention') return null;
  const isEmoji = type === 'emoji';
  return (
    <View style={styles.row}>
      <Icon name={isEmoji ? 'Smile' : 'Lightning'} pathFill={colors.accent_blue} />
      <Text style={chatTexts.quiet}>
        {isEmoji ? `${t('Channel.emojiMatching')} "${query}"` : t('Channel.instantCommands')}
      </Text>
    </View>
  );
};

/**
 * The shape of the item tells its kind: `unicode` marks an emoji, `id` a person. The emoji test
 * comes first and narrows the type for the rest.
 */
const AutoCompleteSuggestionItem = ({ item }: { item: Suggestion }) => {
  if ('unicode' in item)
    return <Text style={chatTexts.text}>{`${item.unicode} ${item.name}`}</Text>;
  // What has neither is a command. The list draws no rows for those, so this mainly satisfies the
  // types.
  if (!('id' in item)) return null;
  return (
    <>
      <Avatar image={item.image} name={item.name} online={item.online} size={40} />
      <Text numberOfLines={1} style={styles.name}>
        {item.name || item.id}
      </Text>
      <Icon name="AtMentions" pathFill={colors.accent_blue} />
    </>
  );
};

/**
 * `bottom: '100%'` puts the lower edge of the card on the upper edge of the composer, and the
 * margin lifts it by the gap. Being absolute, it doesn't push the composer down.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 10,
    bottom: '100%',
    boxShadow: '0 1px 6px #00000040',
    left: GAP,
    marginBottom: GAP,
    position: 'absolute',
    right: GAP,
  },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  name: { ...chatTexts.strong, flex: 1 },
});
