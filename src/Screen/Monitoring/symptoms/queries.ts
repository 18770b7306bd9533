import { useMutation, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import type { NewPersonSymptom, PersonSymptom } from '../../../api/records/monitoring';
import type { GivenId } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { moment } from '../../../utils/dates';
import { showAlert } from '../../../utils/showAlert';
import { type Plan, patientOf } from '../plan';
import { type DayAnswer, entriesOf } from './records';

const keyOf = (planId: GivenId) => ['symptoms', String(planId)];

export const useDiary = (planId: GivenId) =>
  useScreenQuery({
    queryKey: [...keyOf(planId), 'diary'],
    queryFn: async () => entriesOf(await backEnd().getSymptomHistory(planId, { has_symptom: 1 })),
    enabled: !!planId,
  });

/** All symptoms of the plan, whether they are monitored or not. */
export const useSymptoms = (planId: GivenId) =>
  useScreenQuery({
    queryKey: [...keyOf(planId), 'all'],
    queryFn: async () => (await backEnd().getPersonSymptom(planId, { is_doctor: 1 })).data,
    enabled: !!planId,
  });

/** The monitored symptoms with the answers of a day, of today until one is picked. */
export const useDayAnswers = (planId: GivenId, pickedDay?: Date) =>
  useScreenQuery({
    queryKey: [...keyOf(planId), 'answers', moment(pickedDay).format('YYYY-MM-DD')],
    queryFn: async () => {
      // The back end takes the day in both forms.
      const period = pickedDay
        ? moment(pickedDay).format('[00:00] YYYY-MM-DD')
        : moment().format('HH:mm DD-MM-YYYY');
      const query = { limit: 500, person_diseases_id: planId, from: period, to: period };
      return (await backEnd().getPersonSymptomValue(planId, query)).data;
    },
    enabled: !!planId,
  });

/** Reads anew what is shown of the plan's symptoms. */
const useReload = (planId: GivenId) => {
  const cache = useQueryClient();
  return () => cache.invalidateQueries({ queryKey: keyOf(planId) });
};

type DayAnswers = { day: Date; answers: [PersonSymptom, DayAnswer][] };

export const useSaveAnswers = ({ planId, personId }: Plan) => {
  const reload = useReload(planId);
  return useMutation({
    mutationFn: async ({ day, answers }: DayAnswers) => {
      const failures: unknown[] = [];
      for (const [symptom, { hasSymptom, description }] of answers) {
        try {
          await backEnd().updateSymptom({
            symptom_cate_id: symptom.symptom_cate_id,
            person_id: personId,
            value: null,
            person_symptom_id: symptom.id,
            description,
            has_symptom: hasSymptom ? 1 : 0,
            created_at: moment(day).format('DD/MM/YYYY'),
          });
        } catch (failure) {
          failures.push(failure);
        }
      }
      if (failures.length > 0) throw failures[0];
    },
    onSuccess: () => void reload(),
    onError: () => showAlert('common.unknownErrorMessage'),
  });
};

export const useAddOtherSymptom = (planId: GivenId) => {
  const reload = useReload(planId);
  return async (symptom_name: string, patient_note: string) => {
    await backEnd().addNewSymtom(planId, { symptom_name, patient_note });
    void reload();
  };
};

export const useSaveSymptom = (planId: GivenId) => {
  const reload = useReload(planId);
  return async (symptom: PersonSymptom | NewPersonSymptom) => {
    await backEnd().updatePersonSymptom({ symptoms: [symptom] });
    await reload();
  };
};

export const useAddMonitoredSymptom = (plan: Plan) => {
  const save = useSaveSymptom(plan.planId);
  return async (symptom_name: string, note: string) =>
    save({
      doctor_note: note || null,
      is_monitor: 1,
      person_diseases_id: plan.planId,
      person_id: await patientOf(plan),
      symptom_name,
    });
};
