/*
 * Draws the bar above the live chat: a heading, the number of viewers when there are any and,
 * while the room is being streamed, a button for the doctor's own hand and one that calls
 * onFullScreen. Everything shown comes from the room passed in, and no state is kept here. A tap
 * on the hand goes through switchOwnHand, and the button changes its look once localPeer itself
 * carries the new value.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { aboutOf, switchOwnHand } from '../../../../meeting/aboutPeer';
import { Colors } from '../../../../utils/colors';
import { tell } from '../../../../utils/tell';
import { useOneAtATime } from '../../../../utils/useOneAtATime';
import type { StreamRoom } from '../useStreamRoom';

type Props = { room: StreamRoom; onFullScreen: () => void };

/** How many watch, and what the doctor can do besides writing. */
export const ChatHead = ({ room, onFullScreen }: Props) => {
  const t = useText();
  const { viewers, isStreamed, access, localPeer } = room;
  // Taken from the local peer rather than from the tap, so a failed request leaves the button as
  // it was. The double negation turns a missing flag into false, which aria-pressed needs to
  // announce the button as not pressed.
  const isHandRaised = !!aboutOf(localPeer).isHandRaised;

  // Asks for the opposite hand on behalf of the local peer. A falsy result is reported at the
  // bottom of the screen, and there is nothing to roll back because the look was not changed in
  // advance.
  const switchHand = useOneAtATime(async () => {
    const isDone = await switchOwnHand(access, localPeer);
    if (!isDone) tell(t('common.unknownErrorMessage'), { at: 'bottom' });
  });

  return (
    <View style={styles.bar}>
      <TranslatedText
        role="heading"
        numberOfLines={1}
        tx="LiveStream.liveChat"
        style={styles.title}
      />
      {viewers > 0 ? (
        <View aria-label={`${t('common.participant')}: ${viewers}`} style={styles.viewers}>
          <Image source={Images.PEOPLE_ALT} resizeMode="contain" style={styles.people} />
          <Text style={textStyles.quiet}>{viewers}</Text>
        </View>
      ) : null}
      <View style={styles.space} />
      {isStreamed ? (
        <>
          <Pressable
            role="button"
            aria-label={t('LiveStream.raiseHand')}
            aria-pressed={isHandRaised}
            onPress={() => void switchHand()}
            style={styles.hand}
          >
            {isHandRaised ? <TranslatedText tx="LiveStream.handsUp" style={styles.raised} /> : null}
            <Image
              source={isHandRaised ? Images.RAISEHAND : Images.RAISEHANDDEACTIVE}
              resizeMode="contain"
              style={styles.icon}
            />
          </Pressable>
          <IconButton
            icon={Images.FULL_SCREEN}
            label={t('LiveStream.fullScreen')}
            onPress={onFullScreen}
          />
        </>
      ) : null}
    </View>
  );
};

/**
 * The empty space view takes all the width left over and so pushes the buttons to the far end,
 * while the title may shrink when the row gets tight. The hand is at least 44 by 44 although its
 * icon measures 24, which leaves a comfortable area to tap.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
  },
  title: { ...textStyles.strong, flexShrink: 1 },
  viewers: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  people: { height: 18, tintColor: Colors.neutral_60, width: 18 },
  space: { flex: 1 },
  hand: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 44,
  },
  raised: {
    ...textStyles.badge,
    backgroundColor: Colors.orange_600,
    borderRadius: 12,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  icon: { height: 24, width: 24 },
});
