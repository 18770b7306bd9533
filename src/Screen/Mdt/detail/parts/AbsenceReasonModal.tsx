/*
 * Collects a reason for missing the coming meeting and sends it as a check-in with the absent
 * status. The choice and the free text live in one form, and a single function turns them into the
 * reason that is logged, sent and later compared. The form closes after a save, or when the
 * absence passed in shows that a save with a lost answer did get through.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import type { MdtCheckin, MdtRoom } from '../../../../api/records/mdtRooms';
import { FormSheet } from '../../../../Components/forms/FormSheet';
import { TextInputMultiline } from '../../../../Components/forms/FormTextInput';
import { RadioChoice } from '../../../../Components/forms/RadioChoice';
import { useForm } from '../../../../Components/forms/useForm';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { logMdtEvent } from '../../logMdtEvent';
import { useCheckin } from '../../queries';
import { ABSENT, comingMeetingDay } from '../../records';
import type { RoomItem } from '../../routes';
import { DETAIL_SCREEN } from './RoomPage';

/**
 * Serves both as the label's text key and as the mark that free text is wanted.
 */
const OTHER = 'common.other';

const reasons: TextKey[] = [
  'DisciplinaryDetailScreen.reason1',
  'DisciplinaryDetailScreen.reason2',
  'DisciplinaryDetailScreen.reason3',
  OTHER,
];

type Props = {
  item: RoomItem;
  room: MdtRoom;
  /** As the server knows it */
  absence?: MdtCheckin;
  onClose: () => void;
};
/**
 * The words survive a switch to another choice, but count only while "other" is chosen.
 */
type Entries = { chosen?: TextKey; words: string };

/** Asks why the doctor can't come to the next meeting, and tells the others. */
export const AbsenceReasonModal = ({ item, room, absence, onClose }: Props) => {
  const t = useText();
  const checkIn = useCheckin(room.id);
  const initial: Entries = { chosen: undefined, words: '' };
  // With "other" chosen, " on leave " becomes "on leave"; a listed choice gives its translated
  // text, and no choice gives an empty string.
  const reasonOf = ({ chosen, words }: Entries) =>
    chosen === OTHER ? words.trim() : chosen ? t(chosen) : '';
  const form = useForm({
    initial,
    draft: `absence from ${room.id}`,
    about: () => ({ matter: 'DisciplinaryDetailScreen.noAttend', name: room.name }),
    save: (entries) => {
      const reason = reasonOf(entries);
      logMdtEvent('Click to Send button', DETAIL_SCREEN, item, {
        'absent reason': reason || undefined,
      });
      // The reason is optional: an empty one is sent as undefined.
      return checkIn(comingMeetingDay(room), {
        status: ABSENT,
        reason_not_attend: reason || undefined,
      });
    },
    onSaved: (_, leave) => leave(onClose),
  });
  const { chosen, words } = form.values;

  // A stored null and an empty entry both compare as empty, so an absence without a reason is
  // recognised too. A different stored reason doesn't match, and the form stays open.
  const hasArrived =
    form.isLost && !!absence && (absence.reason_not_attend ?? '') === reasonOf(form.values);
  // Reads the latest form and onClose without making them dependencies, so the effect runs on a
  // change of hasArrived and not on every render.
  const leave = useEffectEvent(() => form.leave(onClose));
  // Only the answer was lost: the page behind says that he is excused.
  useEffect(() => {
    if (hasArrived) leave();
  }, [hasArrived]);

  return (
    <FormSheet
      tx="DisciplinaryDetailScreen.chooseReason"
      form={form}
      saveTx="DisciplinaryDetailScreen.submit"
      onClose={onClose}
    >
      <View role="radiogroup">
        {reasons.map((reason) => (
          <RadioChoice
            key={reason}
            text={t(reason)}
            isChosen={reason === chosen}
            onChoose={() => form.change({ chosen: reason })}
          />
        ))}
      </View>
      {chosen === OTHER ? (
        <TextInputMultiline
          autoFocus
          minHeight={96}
          placeHolder={t('DisciplinaryDetailScreen.reasonPlaceholder')}
          value={words}
          onTextChange={(text) => form.change({ words: text })}
        />
      ) : null}
    </FormSheet>
  );
};
