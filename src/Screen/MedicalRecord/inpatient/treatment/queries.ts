import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../../api/backEnd';
import { usePages } from '../../../../api/pages';
import type { EmrTreatment } from '../../../../api/records/medicalRecords';
import type { GivenId, Id } from '../../../../api/records/values';
import { useScreenQuery } from '../../../../api/useScreenQuery';
import { type Known, useHospitalQuery } from '../../queries';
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
      medical_record_hv_id: Number(ref_id ?? Number.NaN),
    });
  };

  return useHospitalQuery({
    queryKey: sheetKey(sheetId),
    fetchAnew,
    read: () => loadSheet(sheetId),
  });
};

const readNote = async (sheetId: Id) => (await loadSheet(sheetId)).note ?? '';

/** For who is going to change it: never one that was read earlier. */
export const useNote = (sheetId: Id) =>
  useScreenQuery({
    queryKey: ['treatment_note', sheetId],
    queryFn: () => readNote(sheetId),
    gcTime: 0,
  });

/** Somebody else has written on the sheet meanwhile. */
export class NoteChanged extends Error {
  constructor(readonly note: string) {
    super('The note has changed');
  }
}

/** Replaces only the note that the doctor has seen. */
export const useSaveNote = (sheetId: Id) => {
  const cache = useQueryClient();
  return async (note: string, seen: string) => {
    const current = await readNote(sheetId);
    if (![seen.trim(), note.trim()].includes(current.trim())) throw new NoteChanged(current);
    await backEnd().postEmrTreatment(sheetId, { note });
    // A slow hospital may still be answering with the former note.
    await cache.cancelQueries({ queryKey: sheetKey(sheetId) });
    cache.setQueryData<Known<EmrTreatment>>(
      sheetKey(sheetId),
      (sheet) => sheet && { ...sheet, known: { ...sheet.known, note } },
    );
    void cache.invalidateQueries({ queryKey: sheetKey(sheetId) });
  };
};
