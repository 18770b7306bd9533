/*
 * Frames the stage with a header, the strip of people and a row of controls, and owns the dialogs
 * that these open. Each action is passed on to the meeting object; the only state here is which
 * dialog is open. The buttons for language and presenting change what everybody sees, so they wait
 * until the meeting is in step, while the list of cases can be opened at any time.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ConfirmLeaveModal } from '../../../../Components/dialogs/ConfirmLeaveModal';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { ElapsedTime } from '../../../../meeting/ElapsedTime';
import { MeetingButton } from '../../../../meeting/MeetingButton';
import { MeetingHeader } from '../../../../meeting/MeetingHeader';
import { RoomControls } from '../../../../meeting/RoomControls';
import { stageColors } from '../../../../meeting/stageColors';
import { WithStrip } from '../../../../meeting/WithStrip';
import { Colors } from '../../../../utils/colors';
import type { CaseMeeting } from '../useCaseMeeting';
import { LanguageSheet, slideLanguages } from './LanguageSheet';
import { MembersModal } from './MembersModal';

/**
 * One size for the controls and the buttons added to them, so that the row stays even.
 */
const BUTTON = 48;

type Props = { meeting: CaseMeeting; children: ReactNode };

/** The room on an upright phone, with everything a doctor can do in it */
export const UprightRoom = ({ meeting, children }: Props) => {
  const t = useText();
  const { localPeer, room, shown, cases, log } = meeting;
  // One value for the three dialogs, so two can't be open at once; undefined means that none is.
  const [open, setOpen] = useState<'leave' | 'members' | 'language'>();
  // Shared by the three dialogs, which works because at most one of them is open.
  const close = () => setOpen(undefined);

  // Only opens the sheet; MembersModal itself fetches the check-ins when it becomes visible.
  const openMembers = () => {
    log('View participant list');
    setOpen('members');
  };
  const openLanguages = () => {
    // Logs the language shown before a choice is made: for 'vi' the entry says 'Tiếng Việt',
    // whatever is chosen next.
    log('Click to language button', { language: slideLanguages[shown.language].name });
    setOpen('language');
  };
  // Runs once the doctor confirms in the dialog, which the end button opens only while there is a
  // localPeer. Without one that button calls meeting.leave directly, with no question and no log
  // entry, so a doctor who isn't in the room yet gets out at once.
  const leave = () => {
    log('Click to End call');
    meeting.leave();
  };

  // The header and controls stay in place whatever the stage shows. The present button turns white
  // with a black picture while slides are shown, so its colours follow the shared state and not
  // the press.
  return (
    <SafeAreaView style={styles.screen}>
      <MeetingHeader
        name={room.name}
        onShrink={meeting.shrink}
        onOpenRoom={meeting.openRoom}
        onOpenMembers={openMembers}
      >
        <ElapsedTime start={meeting.start} style={timeBelowName} />
      </MeetingHeader>
      <WithStrip
        room={meeting.access}
        nodes={meeting.nodes}
        media={meeting.media}
        followedId={meeting.followedId}
        onFollow={meeting.follow}
      >
        {children}
      </WithStrip>
      <RoomControls
        room={meeting.access}
        localPeer={localPeer}
        size={BUTTON}
        onEnd={() => (localPeer ? setOpen('leave') : meeting.leave())}
      >
        <MeetingButton
          label={t('CaseSlides.language')}
          color={stageColors.panel}
          size={BUTTON}
          disabled={!meeting.isInStep}
          onPress={openLanguages}
        >
          <Image source={slideLanguages[shown.language].flag} style={styles.flag} />
        </MeetingButton>
        <MeetingButton
          label={t('CaseSlides.present')}
          color={shown.show_slide ? Colors.white : stageColors.panel}
          tint={shown.show_slide ? Colors.black : Colors.white}
          picture={Images.SLIDE}
          size={BUTTON}
          isOn={shown.show_slide}
          disabled={!meeting.isInStep}
          onPress={meeting.togglePresentation}
        />
        <MeetingButton
          label={t('DisciplinaryDetailScreen.caseList')}
          color={stageColors.panel}
          tint={Colors.white}
          picture={Images.MDT_LIST}
          size={BUTTON}
          onPress={meeting.openCases}
        />
      </RoomControls>
      <ConfirmLeaveModal
        visible={open === 'leave'}
        confirmText={t('TwilioWebRTC.mdtRoom')}
        onClose={close}
        onLeave={leave}
      />
      <MembersModal
        visible={open === 'members'}
        onClose={close}
        members={meeting.members}
        checkins={meeting.checkins}
      />
      <LanguageSheet
        visible={open === 'language'}
        onClose={close}
        cases={cases.data}
        current={shown.language}
        onChoose={meeting.chooseLanguage}
      />
    </SafeAreaView>
  );
};

/**
 * The look of the elapsed time in the header, exported so that other rooms can show it alike.
 */
export const timeBelowName = { ...textStyles.quiet, color: Colors.neutral_40 } as const;

const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  flag: { height: 26, width: 26 },
});
