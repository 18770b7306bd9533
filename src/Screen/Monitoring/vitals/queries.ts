import { backEnd } from '../../../api/backEnd';
import { allRows, rowsOf, usePages } from '../../../api/pages';
import type { GivenId } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { READ_OFTEN, useScreenQuery } from '../../../api/useScreenQuery';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { localTime } from '../../../utils/dates';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { type Plan, patientOf } from '../plan';
import {
  allSigns,
  dayOf,
  firstRange,
  isSameReading,
  measuredAt,
  type NewReading,
  type Range,
  type SignSetting,
  type VitalSign,
  watchedSigns,
} from './records';

const SIGNS = 'get_vital_sign_list';
const HISTORY = 'get_vital_sign_details';

/** A sign without a name can still be measured. */
const named = <Sign extends { name: string }>(signs: Sign[]) =>
  signs.map((sign) => ({ ...sign, name: sign.name || '--' }));

const settingsAndStats = async (plan: Plan) => {
  const [settings, [personId, stats]] = await Promise.all([
    backEnd().getSettingMonitor(plan.planId, { limit: 1000 }).then(rowsOf),
    patientOf(plan).then(async (id) => [id, rowsOf(await backEnd().getPersonStats(id))] as const),
  ]);
  return { settings: named(settings), stats: named(stats), personId };
};

/** The plan's signs, each with its setting and the patient's latest value. */
const usePlanSigns = <Signs>(
  plan: Plan,
  select: (signs: Awaited<ReturnType<typeof settingsAndStats>>) => Signs,
  enabled = true,
) =>
  useScreenQuery({
    ...READ_OFTEN,
    queryKey: [SIGNS, String(plan.planId)],
    queryFn: () => settingsAndStats(plan),
    select,
    enabled,
  });

export const useWatchedSigns = (plan: Plan, enabled?: boolean) =>
  usePlanSigns(
    plan,
    ({ settings, stats, personId }) => watchedSigns(settings, stats, personId),
    enabled,
  );

/** A sign that was opened from its plan, with the thresholds that the plan has now */
export const useOpenedSign = (opened: VitalSign, planId: GivenId = '') => {
  const signs = useWatchedSigns({ planId, personId: opened.person_id }, !!planId);
  return signs.data?.find(({ code }) => code === opened.code) ?? opened;
};

export const useSignSettings = (plan: Plan) =>
  usePlanSigns(plan, ({ settings, stats }) => allSigns(settings, stats));

export const saveSignSetting = (planId: GivenId, { code }: SignSetting, is_monitor: 0 | 1) =>
  thenReload(backEnd().updateSettingMonitor({ person_diseases_id: planId, code, is_monitor }), () =>
    reload([SIGNS, String(planId)]),
  );

type Measured = Pick<VitalSign, 'person_id'> & Partial<Pick<VitalSign, 'code'>>;

const dayText = (day: Date) => localTime(day).format('DD-MM-YYYY');

/** All values of a sign, or of all signs, in the days of the range, the newest first. */
const readingsIn = async ({ person_id, code }: Measured, from: string, to: string) => {
  const order = { sort: 'created_at', sort_by: 'asc' } as const;
  const query = { from, to, limit: 1000, code, ...order };
  // The newest values are on the last page, so load all.
  const readings = await allRows((page) =>
    backEnd().getStatHistories(person_id, { ...query, page }),
  );
  return readings.reverse();
};

export const useReadings = (sign: Measured, { Start, End }: Range, enabled?: boolean) => {
  const from = dayText(Start);
  const to = dayText(End);
  return usePages({
    ...READ_OFTEN,
    queryKey: [HISTORY, String(sign.person_id), sign.code, from, to],
    load: () => readingsIn(sign, from, to),
    enabled,
  });
};

/** What was measured lately, of all signs in one request: the latest values come without their time. */
export const useRecentReadings = (person_id: GivenId | undefined) => {
  const from = dayText(firstRange(useHospitalToday()).Start);
  return useScreenQuery({
    ...READ_OFTEN,
    queryKey: [HISTORY, String(person_id), 'all', from],
    queryFn: () => readingsIn({ person_id: person_id ?? '' }, from, ''),
    enabled: !!person_id,
  });
};

/** Adds a reading, and returns the one that stands: the doctor may keep an earlier one in its place. */
export const useAddReading = (personId: GivenId, draft: string) => {
  const addOnce = useSendOnce<NewReading, NewReading>({
    draft,
    send: async (reading, since) => {
      const { code, value } = reading;
      const values = [{ code, value, created_at: measuredAt(reading, since) }];
      await backEnd().updatePersonStatValues(personId, { values });
      return reading;
    },
    describe: (reading) => `${reading.value}, ${dayOf(reading)}`,
    find: async (reading, since) => {
      const [, date = ''] = measuredAt(reading, since).split(' ');
      const { code } = reading;
      const stored = await readingsIn({ person_id: personId, code }, date, date);
      return stored.some((one) => isSameReading(one, reading, since)) ? reading : undefined;
    },
  });
  // A patient's values are the same on all his plans.
  const reloadSigns = () => reload([SIGNS], [HISTORY, String(personId)]);
  return (reading: NewReading) => thenReload(addOnce(reading), reloadSigns);
};
