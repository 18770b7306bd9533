/*
 * Leads through the editing of one slot in a bottom sheet. A new slot goes from its times to its
 * room and only then enters the week, while an existing one is changed by a single step, either of
 * time or of room. The caller holds both the step and the week, so each move here is a call of
 * `setStep`, and `setWeek` is called only when a step is finished.
 */
import type { ConsultingRoom } from '../../../api/records/appointments';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { useText } from '../../../i18n/useText';
import {
  addSlot,
  moveSlot,
  type PendingSlot,
  retimeSlot,
  slotFault,
  type WeekdaySlots,
} from '../records';
import { ModalPickRoom, ModalPickRoomCreate } from './ModalPickRoom';
import { ModalPickTime, ModalPickTimeCreate } from './ModalPickTime';

/**
 * Carries the unfinished slot from step to step, so its times survive the way to the rooms and
 * back.
 */
export type EditorStep = { name: 'time' | 'room'; slot: PendingSlot };

type Props = {
  /** Absent while nothing is edited. */
  step?: EditorStep;
  /**
   * Called without a step, it closes the sheet and drops the pending slot.
   */
  setStep: (step?: EditorStep) => void;
  week: WeekdaySlots[];
  setWeek: (week: WeekdaySlots[]) => void;
  rooms: ConsultingRoom[];
};

/** One sheet for all steps: the phone can't open a second one while the first still closes. */
export const SlotEditor = ({ step, ...editor }: Props) => {
  const t = useText();
  const close = () => editor.setStep(undefined);
  return (
    <BottomSheet
      visible={!!step}
      onClose={close}
      label={t(
        step?.name === 'room' ? 'SetupWorkingTimeSlot.pickCRTitle' : 'SetupWorkingTimeSlot.setTime',
      )}
      style={{ paddingTop: 0 }}
    >
      {step ? <Step {...editor} step={step} onCancel={close} /> : null}
    </BottomSheet>
  );
};

const Step = ({
  step: { name, slot },
  setStep,
  week,
  setWeek,
  rooms,
  onCancel,
}: Props & { step: EditorStep; onCancel: () => void }) => {
  // Compares with `undefined` because 0 is a valid place: the first slot of a day exists already
  // and must not count as new.
  const isNew = slot.Index === undefined;
  const goTo = (next: EditorStep['name']) => () => setStep({ name: next, slot });
  // The week is handed over before the sheet closes. Cancelling skips this, so the week stays as
  // it was.
  const finish = (changed: WeekdaySlots[]) => {
    setWeek(changed);
    setStep(undefined);
  };

  if (name === 'room') {
    const sheet = { listCR: rooms, onCancel };
    return isNew ? (
      <ModalPickRoomCreate
        {...sheet}
        currentPickDate={slot}
        onBackPickTime={goTo('time')}
        onChooseCR={(room) => finish(addSlot(week, slot, room))}
      />
    ) : (
      <ModalPickRoom {...sheet} onChooseCR={(room) => finish(moveSlot(week, slot, room))} />
    );
  }
  const sheet = {
    currentPickDate: slot,
    // Keeps the step's name and replaces only its slot. That renders the sheet anew, and
    // `slotFault` judges the new times against the week.
    setCurrentPickDate: (changed: PendingSlot) => setStep({ name, slot: changed }),
    fault: slotFault(week, slot),
    onCancel,
  };
  // Setting the time of a new slot changes nothing in the week yet but goes on to the rooms. For
  // an existing slot it is the last step.
  return isNew ? (
    <ModalPickTimeCreate {...sheet} onChangeSlotTimeCreate={goTo('room')} />
  ) : (
    <ModalPickTime {...sheet} onChangeSlotTime={() => finish(retimeSlot(week, slot))} />
  );
};
