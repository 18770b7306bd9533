/*
 * Draws the bar of the room, with the way out, the title and the buttons that open its other
 * parts. What is there depends on the local peer: before he has joined, there is just the button
 * to leave; a guest also gets the raised hand and the choice of a cabin. The bar holds no state,
 * but reads the conference and changes it through setOpenPart and switchHand. The title moves with
 * the shape of the screen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { aboutOf } from '../../../../meeting/aboutPeer';
import { MeetingButton } from '../../../../meeting/MeetingButton';
import { OnAir } from '../../../../meeting/OnAir';
import { usePageTitle } from '../../../../navigation/usePageTitle';
import { Colors } from '../../../../utils/colors';
import { badgeText, withAnyCount } from '../../../../utils/counts';
import { isGuest } from '../people';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { type ConferenceStay, isChat } from '../useConferenceStay';

type Props = {
  title: string;
  /**
   * Puts the title on a line of its own below the bar, where a narrow screen has more space for
   * it.
   */
  isPortrait: boolean;
  /** Stands at the side of the room, one button below the other. */
  isBeside: boolean;
  conference: ConferenceStay;
  /**
   * Just reports the press; whether there is a question first is up to the caller.
   */
  onLeave: () => void;
};

/**
 * Shared by the buttons with a white picture. The one for the hand doesn't take it, because its
 * tint changes.
 */
const white = { size: 44, tint: Colors.white };

export const RoomHeader = ({ title, isPortrait, isBeside, conference, onLeave }: Props) => {
  const t = useText();
  // Gets the title in each layout, also where the bar itself has no space to show it.
  usePageTitle(title);
  const { localPeer, chat, openPart, setOpenPart } = conference;
  // Read from the metadata of the peer and not kept here, so the button follows what the room
  // knows of him. Without a local peer it is false.
  const isHandRaised = !!aboutOf(localPeer).isHandRaised;
  // Made once and placed at one of two spots: in the bar when the screen is wide, below it when
  // upright. In a column at the side of a wide screen it is not drawn at all, since 70 points are
  // too narrow for a title.
  const name = (
    <View style={[styles.name, isPortrait && styles.below]}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <OnAir notes={conference.notes} />
    </View>
  );
  // The middle view stays even without the name: it takes the free space and so pushes the other
  // buttons to the far end, in a row as in a column. The raised hand is drawn without a tint, to
  // keep the colours of its picture. For the chat, openPart is set to undefined if a chat is open,
  // else to 'chat'.
  return (
    <>
      <View style={[styles.bar, isBeside && styles.column]}>
        <MeetingButton
          {...white}
          label={t('VideoConference.leave')}
          color={roomColors.error}
          picture={Images.LOGOUT}
          onPress={onLeave}
        />
        <View style={styles.middle}>{isPortrait || isBeside ? null : name}</View>
        {localPeer && isGuest(localPeer) ? (
          <>
            <MeetingButton
              size={44}
              label={t('LiveStream.raiseHand')}
              color={isHandRaised ? roomColors.border : roomColors.surface}
              picture={isHandRaised ? Images.RAISEHAND : Images.RAISEHANDDEACTIVE}
              tint={isHandRaised ? undefined : Colors.white}
              isOn={isHandRaised}
              onPress={() => void conference.switchHand()}
            />
            <MeetingButton
              {...white}
              label={t('VideoConference.selectCompilation')}
              color={conference.cabin ? roomColors.primary : roomColors.surface}
              picture={Images.global2}
              onPress={() => setOpenPart('cabins')}
            />
          </>
        ) : null}
        {localPeer ? (
          <>
            <MeetingButton
              {...white}
              label={t('VideoConference.participants')}
              color={roomColors.surface}
              picture={Images.USERS_TWO}
              onPress={() => setOpenPart('people')}
            />
            <MeetingButton
              {...white}
              label={withAnyCount(t('VideoConference.chat'), chat.unread)}
              color={roomColors.surface}
              picture={Images.MESSAGE_ICON}
              isOpen={conference.isChatOpen}
              // Beside the stage, it also puts the chat away.
              onPress={() => setOpenPart(isChat(openPart) ? undefined : 'chat')}
            >
              {chat.unread ? <Text style={styles.unread}>{badgeText(chat.unread)}</Text> : null}
            </MeetingButton>
          </>
        ) : null}
      </View>
      {isPortrait ? name : null}
    </>
  );
};

/**
 * The badge has a least width of 18 and a radius of 9: one digit gives a circle, more digits a
 * pill. It lies over the corner of the button and takes no space.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 12,
  },
  column: { flexDirection: 'column', paddingHorizontal: 0, paddingVertical: 12, width: 70 },
  middle: { flex: 1 },
  name: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  title: { ...roomTexts.strong, flexShrink: 1 },
  below: { paddingBottom: 8, paddingHorizontal: 16 },
  unread: {
    ...roomTexts.badge,
    backgroundColor: roomColors.error,
    borderRadius: 9,
    bottom: 0,
    lineHeight: 18,
    minWidth: 18,
    overflow: 'hidden',
    paddingHorizontal: 4,
    position: 'absolute',
    right: 0,
  },
});
