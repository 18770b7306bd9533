import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../../api/backEnd';
import { usePages } from '../../../../api/pages';
import type { GivenId, Id } from '../../../../api/records/values';
import { Refused, request } from '../../../../api/request';
import { useScreenQuery } from '../../../../api/useScreenQuery';
import { attempt } from '../../../../session/attempt';
import { knownRecord, newestDaysFirst, pageOfPlainList, useIsLinked } from '../queries';

export const useTreatmentDays = (recordId: GivenId) =>
  usePages({
    queryKey: ['treatment_days', String(recordId)],
    load: async (page) =>
      pageOfPlainList(
        await backEnd().getTreatmentByDate(Number(recordId), newestDaysFirst(page)),
        page,
      ),
  });

/** A sheet as the hospital has it now. */
export const useTreatment = (recordId: GivenId, sheetId: Id) => {
  const cache = useQueryClient();
  const isLinked = useIsLinked();

  const fetchFromHospital = async () => {
    const { ref_id } = await knownRecord(cache, recordId);
    return backEnd().syncCoreTreatmentEmr({
      treatment_id: [sheetId],
      medical_record_id: Number(recordId),
      medical_record_hv_id: Number(ref_id ?? Number.NaN),
    });
  };

  return useScreenQuery({
    queryKey: ['treatment_sheet', sheetId],
    queryFn: async () => {
      if (isLinked) await attempt('Treatment sheet', fetchFromHospital);
      return backEnd().getTreatmentById(sheetId);
    },
  });
};

/** Anything but a plain yes is a refusal: a note that isn't kept must not look as if it were. */
export const saveNote = async (sheetId: Id, note: string) => {
  const { status, data } = await request().postEmrTreatment(sheetId, { note });
  const { err, error } = (data ?? {}) as { err?: unknown; error?: unknown };
  if (status !== 'success' || err || error) throw new Refused({ status: 200, data });
};
