import { useIsMutating, useMutation, useQuery } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { rowsOf } from '../../../api/pages';
import { reload } from '../../../api/reload';
import { lateNews } from '../../../Components/forms/lateNews';
import type { MeetInfo } from '../../../store/records';
import { localTime, toServerDay } from '../../../utils/dates';
import { hospitalToday } from '../../../utils/hospitalClock';
import { keysOfCases, MEMBER_DAY } from '../queries';
import { CONCLUDED, nextMeetingDay, WAITING } from '../records';

// The queries here use `useQuery`, not `useScreenQuery`, because the meeting lies above all screens
// and belongs to none.

export const ROOM_SCREEN = 'Disciplinary Screen';

export type OpenRoom = NonNullable<MeetInfo['roomDetail']>;

const ALL = 1000;

export const useRoomMembers = (id: number, day: MeetInfo['selectDate'], enabled = true) =>
  useQuery({
    enabled,
    queryKey: ['MDT_members', id],
    queryFn: async () => {
      const date = localTime(day ?? hospitalToday()).format(MEMBER_DAY);
      return rowsOf(await backEnd().getMemberDisciplinary(id, { date, limit: ALL }));
    },
  });

const casesKey = (id: number) => ['MDT_cases', id];

/** The cases of a day's meeting in the order of their slides. */
export const useMeetingCases = (mdt_room_id: number, day: Date) =>
  useQuery({
    queryKey: [...casesKey(mdt_room_id), toServerDay(day)],
    queryFn: async () => {
      const date = toServerDay(day);
      const order = { sort: 'created_at', sort_by: 'asc', page: 1, limit: ALL } as const;
      return (await backEnd().getMdtRoomDiseases({ mdt_room_id, date, ...order })).data;
    },
  });

/** Also on the screens below the meeting */
export const reloadCases = (mdt_room_id: number) =>
  reload(casesKey(mdt_room_id), ...keysOfCases(mdt_room_id));

/** `patient` is whose case it is: by the time of an answer, another one's slide may be shown. */
export type Approval = { id: number; patient?: string | null; isApproval: boolean };

const APPROVAL = ['MDT_approval'];

export const useIsBeingApproved = (id: number) =>
  useIsMutating({
    mutationKey: APPROVAL,
    predicate: ({ state }) => (state.variables as Approval | undefined)?.id === id,
  }) > 0;

const decide = async ({ id, isApproval }: Approval) => {
  const status = isApproval ? CONCLUDED : WAITING;
  try {
    await backEnd().postApprovaUpdateStatuslMDT(id, { status });
  } catch (failure) {
    // Perhaps only the answer was lost. Told to try again, he would find the opposite on the button.
    const known = await backEnd()
      .getMdtRoomDiseaseDetail(id)
      .catch(() => undefined);
    if (known?.status !== status) throw failure;
  }
};

/** `tellOthers` runs once the server has decided. */
export const useApproval = (mdt_room_id: number, tellOthers: () => void) =>
  useMutation({
    mutationKey: APPROVAL,
    mutationFn: decide,
    onMutate: ({ patient }) =>
      lateNews({ matter: 'DisciplinaryScreen.caseApproval', name: patient ?? '' }),
    onError: (failure, _, news) => news?.tellFailure(failure),
    onSettled() {
      tellOthers();
      return reloadCases(mdt_room_id);
    },
  });

export const checkinsKey = (id: number) => ['MDT_get_members_checkin', id];

/** Who has come to the meeting, and who has excused himself */
export const useCheckins = (room: OpenRoom, day: Date) =>
  useQuery({
    queryKey: [...checkinsKey(room.id), toServerDay(day)],
    queryFn: async () => {
      const date = toServerDay(nextMeetingDay(room, localTime(day)));
      return (await backEnd().getDisciplinaryCheckin({ limit: ALL, mdt_room_id: room.id, date }))
        .data;
    },
  });
