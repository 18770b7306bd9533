import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { FormScroll } from '../../../../Components/forms/FormScroll';
import { TextInputMultiline } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../../Components/lists/Loaded';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { AddEventAmplitude } from '../../../../session/analyticsEvents';
import { drafts } from '../../../../session/drafts';
import { alert } from '../../../../utils/alert';
import { Colors } from '../../../../utils/colors';
import { showAlert } from '../../../../utils/showAlert';
import { showToast } from '../../../../utils/showToast';
import { dayOf } from '../../records';
import type { MedicalRecordParams } from '../../routes';
import { useRecord } from '../queries';
import { NoteChanged, useNote, useSaveNote } from './queries';
import { TreatmentRows } from './TreatmentRows';

/** A treatment sheet and the note on it, which is the doctor's to write. */
export default function TreatmentNoteScreen() {
  const { id, data: sheet } = useRoute<RouteProp<MedicalRecordParams, 'EditTreatment'>>().params;
  const { data: record } = useRecord(id);
  const note = useNote(sheet.id);
  const [saved, setSaved] = useState<string>();

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={sheet.name || `Phiếu điều trị ${dayOf(sheet.date)}`}
        subTitle={[sheet.name && dayOf(sheet.date), record?.person.name]
          .filter(Boolean)
          .join(' • ')}
      />
      <FormScroll contentStyle={styles.content}>
        <TreatmentRows withoutNote sheet={sheet} record={record} />
        <Loaded isPart query={note}>
          {(read) => (
            <NoteForm key={saved} sheetId={sheet.id} saved={saved ?? read} onSaved={setSaved} />
          )}
        </Loaded>
      </FormScroll>
    </ScreenFrame>
  );
}

const askToJoin = (note: string, join: () => void) =>
  alert(
    'Ghi chú đã thay đổi',
    `Trong lúc bạn viết, ghi chú trên phiếu đã được đổi thành: “${note}”.`,
    [
      { text: 'Huỷ', style: 'cancel' },
      { text: 'Gộp cả hai', onPress: join },
    ],
  );

/** `seen` is the note that the doctor's own one replaces. */
type Entries = { note: string; seen: string };

type FormProps = { sheetId: number; saved: string; onSaved: (note: string) => void };

const NoteForm = ({ sheetId, saved, onSaved }: FormProps) => {
  const { goBack } = useOwnScreen();
  const saveNote = useSaveNote(sheetId);
  const draft = `treatment_note_${sheetId}`;
  const { values, change, isSaving, submit } = useForm({
    draft,
    initial: { note: saved, seen: saved } as Entries,
    save: async ({ note, seen }) => {
      try {
        await saveNote(note, seen);
        return note;
      } finally {
        AddEventAmplitude('Save Note', 'EditTreatment');
      }
    },
    onSaved: (note) => {
      showToast(true, 'success', 'Thông báo', 'Cập nhật phiếu điều trị thành công');
      // The next form goes on with what was typed during the save.
      drafts.keep(draft, { note: drafts.read<Entries>(draft)?.note ?? note, seen: note });
      onSaved(note);
    },
    onRefused: (failure) => {
      if (!(failure instanceof NoteChanged)) return showAlert('common.unknownErrorMessage');
      const { note: seen } = failure;
      askToJoin(seen, () => change({ note: [seen, values.note].filter(Boolean).join('\n'), seen }));
    },
  });

  return (
    <View>
      <TextInputMultiline
        title="Ghi chú"
        placeHolder="Nhập ghi chú quan trọng"
        minHeight={96}
        value={values.note}
        onTextChange={(note) => change({ note })}
      />
      <View style={styles.buttons}>
        <PrimaryButton
          text="Huỷ"
          onPress={goBack}
          customStyle={[styles.button, styles.cancel]}
          textStyle={styles.cancelText}
        />
        <PrimaryButton
          text="Lưu"
          disabled={isSaving}
          onPress={submit}
          customStyle={styles.button}
        />
      </View>
      {isSaving ? <LoadingOverlay /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingBottom: 32 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  cancel: { backgroundColor: Colors.primary_50 },
  cancelText: { color: Colors.blue_primary },
});
