import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../../api/backEnd';
import { usePages } from '../../../../api/pages';
import type { EmrTreatment } from '../../../../api/records/medicalRecords';
import type { GivenId, Id } from '../../../../api/records/values';
import { reload, thenReload } from '../../../../api/reload';
import { useScreenQuery } from '../../../../api/useScreenQuery';
import type { Merge } from '../../../../Components/forms/saveChanges';
import { type Known, useHospitalQuery } from '../../useHospitalQuery';
import { knownRecord, newestDaysFirst, pageOfPlainList } from '../queries';

export const useTreatmentDays = (recordId: GivenId) =>
  usePages({
    queryKey: ['treatment_days', String(recordId)],
    load: async (page) =>
      pageOfPlainList(
        await backEnd().getTreatmentByDate(Number(recordId), newestDaysFirst(page)),
        page,
      ),
  });

/** An answer without the sheet is a failure: shown, it would say that nothing was ordered. */
const loadSheet = async (sheetId: Id) => {
  const sheet = await backEnd().getTreatmentById(sheetId);
  if (!sheet) throw new Error('No such sheet');
  return sheet;
};

const sheetKey = (sheetId: Id) => ['treatment_sheet', sheetId];

/** A sheet as the hospital has it now. */
export const useTreatment = (recordId: GivenId, sheetId: Id) => {
  const cache = useQueryClient();

  const fetchAnew = async () => {
    const { ref_id } = await knownRecord(cache, recordId);
    return backEnd().syncCoreTreatmentEmr({
      treatment_id: [sheetId],
      medical_record_id: Number(recordId),
      medical_record_hv_id: Number(ref_id),
    });
  };

  return useHospitalQuery({
    queryKey: sheetKey(sheetId),
    fetchAnew,
    read: () => loadSheet(sheetId),
  });
};

export type TreatmentNote = Pick<EmrTreatment, 'note'>;

const readNote = async (sheetId: Id): Promise<TreatmentNote> => {
  const { note } = await loadSheet(sheetId);
  return { note: note ?? '' };
};

const noteKey = (sheetId: Id) => ['treatment_note', sheetId];

/** The note for editing, so it is never taken from the cache. */
export const useTreatmentNote = (sheetId: Id) =>
  useScreenQuery({
    queryKey: noteKey(sheetId),
    queryFn: () => readNote(sheetId),
    gcTime: 0,
  });

export const useSaveNote = (sheetId: Id) => {
  const cache = useQueryClient();

  const store = async (note: string) => {
    await backEnd().postEmrTreatment(sheetId, { note });
    cache.setQueryData<TreatmentNote>(noteKey(sheetId), { note });
    // A slow hospital may still be answering with the former note.
    await cache.cancelQueries({ queryKey: sheetKey(sheetId) });
    cache.setQueryData<Known<EmrTreatment>>(
      sheetKey(sheetId),
      (sheet) => sheet && { ...sheet, known: { ...sheet.known, note } },
    );
  };

  return async (merge: Merge<{ note: string }>) => {
    const present = await readNote(sheetId);
    cache.setQueryData(noteKey(sheetId), present);
    const { note } = await merge({ note: present.note });
    // Sent back unchanged, it could take the place of what a colleague has just written.
    const stored = note === present.note ? Promise.resolve() : store(note);
    await thenReload(stored, () => void reload(sheetKey(sheetId), noteKey(sheetId)));
    return note;
  };
};
