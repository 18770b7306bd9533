/*
 * Shows a treatment sheet for reading, with a form for its note below. The rows start from the
 * sheet in the route and switch to the hospital's answer, while the note has a query of its own
 * whose result `Loaded` hands to the form. Saving goes through `useForm` to `useSaveNote`, which
 * reads the present note before it sends anything. If that has changed meanwhile, the doctor is
 * asked whether to join both texts, and saves again afterwards. `rebase` moves the text that the
 * form compares with, after a save as after a join.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import type { EmrTreatment } from '../../../../api/records/medicalRecords';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { FailureLine } from '../../../../Components/forms/FailureLine';
import { FormScroll } from '../../../../Components/forms/FormScroll';
import { TextInputMultiline } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../../Components/lists/Loaded';
import { textStyles } from '../../../../Components/texts/textStyles';
import { translate } from '../../../../i18n/i18n';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { AddEventAmplitude } from '../../../../session/analyticsEvents';
import { alert } from '../../../../utils/alert';
import { tell } from '../../../../utils/tell';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { HospitalState } from '../../parts/FromHospital';
import { LabelledRow } from '../../parts/LabelledRow';
import { dayText, writtenTime } from '../../records';
import type { MedicalRecordParams } from '../../routes';
import { usePatientName } from '../queries';
import { namesOf, ownMedicinesOf, prescribedOf } from '../records';
import { type TreatmentNote, useSaveNote, useTreatment, useTreatmentNote } from './queries';

/** A treatment sheet and the note on it, which is the doctor's to write. */
export default function TreatmentNoteScreen() {
  // `id` belongs to the patient's record, `listed.id` to the sheet.
  const { id, data: listed } = useRoute<RouteProp<MedicalRecordParams, 'EditTreatment'>>().params;
  const patient = usePatientName(id);
  // `listed` may be out of date: the hospital may have answered only after the page was opened.
  const current = useTreatment(id, listed.id);
  // The route's copy fills the rows for as long as the query has no data.
  const sheet = current.data ?? listed;
  // `sheet.note` isn't used for the form: it may be the old text from the route, and the edit
  // would then start from words that no longer stand on the sheet.
  const note = useTreatmentNote(sheet.id);

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={sheet.name || `Phiếu điều trị ${dayText(sheet.date)}`}
        subTitle={[sheet.name && dayText(sheet.date), patient].filter(Boolean).join(' • ')}
      />
      <FormScroll contentStyle={styles.content}>
        <HospitalState query={current} />
        <SheetRows sheet={sheet} />
        <Loaded isPart query={note}>
          {(read) => <NoteForm sheetId={sheet.id} patient={patient} written={read} />}
        </Loaded>
      </FormScroll>
    </ScreenFrame>
  );
}

/** What the note is about */
const SheetRows = ({ sheet }: { sheet: EmrTreatment }) => (
  <>
    <Text role="heading" style={textStyles.heading}>
      Phiếu điều trị
    </Text>
    {sheet.name ? <Text style={textStyles.strong}>{sheet.name}</Text> : null}
    <LabelledRow title="Ngày giờ điều trị" value={writtenTime(sheet.date, TIME_AND_DAY)} />
    <LabelledRow
      title="Chẩn đoán"
      value={[sheet.diagnostic_code, sheet.diagnostic_name].filter(Boolean).join(' ')}
    />
    <LabelledRow isHtml title="Khám bệnh" value={sheet.examination} />
    <LabelledRow isHtml title="Diễn biến bệnh" value={sheet.disease_progression} />
    <LabelledRow isHtml title="Chế độ ăn" value={sheet.diet_order} />
    <LabelledRow isHtml title="Xử trí" value={sheet.solution} />
    <LabelledRow isHtml title="Chế độ chăm sóc" value={sheet.care_order} />
    <LabelledRow title="Ngày hẹn" value={writtenTime(sheet.appt_date, TIME_AND_DAY)} />
    <LabelledRow isBelow title="Thuốc" value={prescribedOf(sheet)} />
    <LabelledRow isBelow title="Thuốc tự túc" value={ownMedicinesOf(sheet)} />
    <LabelledRow isBelow title="Vật tư" value={namesOf(sheet.materials)} />
    <LabelledRow isBelow title="Chẩn đoán hình ảnh" value={namesOf(sheet.images)} />
    <LabelledRow isBelow title="Chỉ định xét nghiệm" value={namesOf(sheet.indications)} />
  </>
);

/**
 * `note` is the text now on the sheet, put into the question so that the doctor reads it before
 * joining. Cancelling has no handler, so the field and the text it is compared with stay as they
 * were.
 */
const askToJoin = (note: string, join: () => void) =>
  alert(translate('health_record.noteChanged'), translate('health_record.noteNow', { note }), [
    { text: translate('common.cancel'), style: 'cancel' },
    { text: translate('health_record.joinNotes'), onPress: join },
  ]);

/** A colleague may have joined the doctor's own note to his, when only its answer was lost. */
const joinedNotes = (theirs: string, own: string) =>
  `\n${theirs}\n`.includes(`\n${own}\n`) ? theirs : [theirs, own].filter(Boolean).join('\n');

/**
 * `written` can change while the form is open: a refetch brings a colleague's note, and a save
 * puts the new note into the same cache entry.
 */
type FormProps = {
  sheetId: number;
  patient?: string;
  /** The note as it stands on the sheet */
  written: TreatmentNote;
};

const NoteForm = ({ sheetId, patient, written }: FormProps) => {
  const { goBack, isInFront } = useOwnScreen();
  const saveNote = useSaveNote(sheetId);
  const { values, change, rebase, isChanged, isSaving, isLost, submit } = useForm({
    draft: `treatment_note_${sheetId}`,
    initial: { note: written.note },
    // The patient is named because the message may come after the doctor has left this page, as in
    // 'Ghi chú: Hoa'.
    about: () => ({ matter: 'health_record.note', name: patient }),
    // `saveNote` calls `merge` with the note it has just read, so the comparison is with the sheet
    // at the time of saving, not of opening.
    save: async (_, merge) => {
      try {
        // Without `await` the `finally` block would run while the save is still under way.
        return await saveNote(merge);
      } finally {
        // Also reached after a failure, so the event counts attempts, not stored notes.
        AddEventAmplitude('Save Note', 'EditTreatment');
      }
    },
    onSaved: (note, _, confirm) => {
      if (isInFront()) tell('Thông báo', { more: 'Cập nhật phiếu điều trị thành công' });
      else confirm('SymptomUpdate.updated');
      // Makes the stored text the new base. Without it the field would still count as changed and
      // 'Đã lưu' wouldn't appear.
      rebase({ note });
    },
    onConflict: async (theirs) => {
      askToJoin(theirs.note, () => {
        // The function form takes the field's text at the moment the button is pressed. Theirs 'A'
        // and own 'B' give 'A' and 'B' on two lines; if the own text already stands in theirs as
        // whole lines, theirs is kept alone. The line breaks that `joinedNotes` puts around both
        // texts are what makes it match whole lines.
        change(({ note }) => ({ note: joinedNotes(theirs.note, note) }));
        // With their note as the base, the next save finds no conflict unless the sheet has
        // changed once more.
        rebase(theirs);
      });
      // Ends this save with nothing sent, since the question is still open at this point.
      return undefined;
    },
  });

  // Below the field a lost answer takes precedence. 'Đã lưu' needs a stored note and an unchanged
  // field, so an empty note shows neither. The main button is disabled for as long as `isSaving`
  // lasts, which keeps a second press from starting another save.
  return (
    <View>
      <TextInputMultiline
        title="Ghi chú"
        placeHolder="Nhập ghi chú quan trọng"
        minHeight={96}
        value={values.note}
        onTextChange={(note) => change({ note })}
      />
      <View style={styles.state}>
        {isLost ? (
          <FailureLine tx="common.maybeUnsaved" />
        ) : written.note && !isChanged ? (
          <Text role="status" style={textStyles.quiet}>
            Đã lưu
          </Text>
        ) : null}
      </View>
      <ButtonPair
        lesser={{ text: 'Huỷ', onPress: goBack }}
        main={{ text: 'Lưu', disabled: isSaving, onPress: submit }}
      />
      {isSaving ? <LoadingOverlay /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingBottom: 32 },
  /** As high as its longest text, so that the buttons below stay where they are */
  state: { minHeight: 52, paddingVertical: 4 },
});
