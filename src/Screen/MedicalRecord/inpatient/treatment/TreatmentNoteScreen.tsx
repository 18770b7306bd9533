import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { FormScroll } from '../../../../Components/forms/FormScroll';
import { TextInputMultiline } from '../../../../Components/forms/FormTextInput';
import { useForm } from '../../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { goBack } from '../../../../navigation/navigationService';
import { AddEventAmplitude } from '../../../../session/analyticsEvents';
import { Colors } from '../../../../utils/colors';
import { showToast } from '../../../../utils/showToast';
import type { MedicalRecordParams } from '../../routes';
import { useRecord } from '../queries';
import { dayOf } from '../records';
import { saveNote } from './queries';
import { TreatmentRows } from './TreatmentRows';

/** A treatment sheet and the note on it, which is the doctor's to write. */
export default function TreatmentNoteScreen() {
  const { id, data: sheet } = useRoute<RouteProp<MedicalRecordParams, 'EditTreatment'>>().params;
  const { data: record } = useRecord(id);
  const [saved, setSaved] = useState(sheet.note ?? '');

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={sheet.name || `Phiếu điều trị ${dayOf(sheet.date)}`}
        subTitle={record?.person.name}
      />
      <FormScroll contentStyle={styles.content}>
        <TreatmentRows withoutNote sheet={sheet} record={record} />
        <NoteForm key={saved} sheetId={sheet.id} saved={saved} onSaved={setSaved} />
      </FormScroll>
    </ScreenFrame>
  );
}

type FormProps = { sheetId: number; saved: string; onSaved: (note: string) => void };

const NoteForm = ({ sheetId, saved, onSaved }: FormProps) => {
  const cache = useQueryClient();
  const { values, change, isSaving, submit } = useForm({
    draft: `treatment_note_${sheetId}`,
    initial: { note: saved },
    save: async ({ note }) => {
      try {
        await saveNote(sheetId, note);
        return note;
      } finally {
        AddEventAmplitude('Save Note', 'EditTreatment');
      }
    },
    onSaved: (note) => {
      showToast(true, 'success', 'Thông báo', 'Cập nhật phiếu điều trị thành công');
      void cache.invalidateQueries({ queryKey: ['treatment_sheet', sheetId] });
      onSaved(note);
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
