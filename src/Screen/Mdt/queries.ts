import { useMutation } from '@tanstack/react-query';
import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { backEnd } from '../../api/backEnd';
import { allRows, rowsOf, usePages } from '../../api/pages';
import type { MdtAttachment, MdtCase, MdtCheckinBody, MdtRoom } from '../../api/records/mdtRooms';
import type { GivenId } from '../../api/records/values';
import type { UpcomingMeeting } from '../../api/records/workspaces';
import { reload, thenReload } from '../../api/reload';
import { unlessGone } from '../../api/unlessGone';
import { untilThere } from '../../api/untilThere';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { lateNews } from '../../Components/forms/lateNews';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useDoctorId } from '../../session/useDoctorId';
import { localTime, toServerDay } from '../../utils/dates';
import { hospitalNow, hospitalToday } from '../../utils/hospitalClock';
import { useTimePassing } from '../../utils/useTimePassing';
import { comingMeetingDay, DISCUSSED, discussedFirst, type MeetingTab } from './records';

/** As the requests about members and attendance write a day */
export const MEMBER_DAY = 'DD-MM-YYYY';

export const useUpcomingMeetings = (tab: MeetingTab) => {
  const doctorId = useDoctorId();
  return usePages<UpcomingMeeting>({
    queryKey: ['list_MdtListScreen', doctorId, tab],
    enabled: !!doctorId,
    load: (page) => {
      const filter = { limit: 10, page, ...(tab !== 'all' && { repeat_type: tab }) };
      return backEnd().getWorkspaceIncoomingMeetAndMDTM(doctorId ?? 0, filter);
    },
  });
};

// A room of case meetings

export const useMdtRoom = (id: GivenId) =>
  useScreenQuery({
    queryKey: ['DisciplinaryDetailScreen_Details', String(id)],
    // The answer about a deleted room is empty.
    queryFn: async () => (await backEnd().getMdtRoomDetail(id).catch(unlessGone)) || null,
    refetchInterval: untilThere((room) => !!room?.room?.room_name),
  });

const countsKey = (id: GivenId) => ['DisciplinaryDetailScreen_Statistic', String(id)];

export const useCaseCounts = (id: GivenId) =>
  useScreenQuery({
    queryKey: countsKey(id),
    queryFn: () => backEnd().getMdtStatisticMdtDisease(id),
  });

export const nextCheckinsKey = (id: GivenId) => ['DisciplinaryDetailScreen_Checkin', String(id)];

/** Who has come to the next meeting, and who has said that he can't */
export const useNextCheckins = (room: MdtRoom | null | undefined) => {
  useTimePassing('minute');
  const date = toServerDay(comingMeetingDay(room ?? {}));
  return useScreenQuery({
    queryKey: [...nextCheckinsKey(room?.id ?? ''), date],
    enabled: !!room,
    queryFn: () =>
      allRows((page) => backEnd().getDisciplinaryCheckin({ mdt_room_id: room?.id, date, page })),
  });
};

/** Says whether the doctor comes to the meeting of a day. */
export const useCheckin = (mdt_room_id: GivenId) => {
  const doctor_id = useDoctorId() ?? 0;
  return (day: Dayjs, answer: Pick<MdtCheckinBody, 'status' | 'reason_not_attend'>) =>
    thenReload(
      backEnd().updateReasonNotAttend({
        mdt_room_id,
        date: day.format(MEMBER_DAY),
        doctor_id,
        ...answer,
      }),
      () => reload(nextCheckinsKey(mdt_room_id)),
    );
};

const membersKey = (id: GivenId) => ['DisciplinaryDetailScreen_Members', String(id)];

export const useMdtMembers = (id: GivenId) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: [...membersKey(id), 'members'],
    queryFn: async () => {
      const date = hospitalNow().format(MEMBER_DAY);
      return rowsOf(await backEnd().getMemberDisciplinary(id, { date, limit: 1000 }));
    },
  });

/** Those who ask to join; only the owner answers them. */
export const useJoinRequests = (id: GivenId) =>
  useScreenQuery({
    queryKey: [...membersKey(id), 'requests'],
    queryFn: async () => {
      const requests = rowsOf(await backEnd().getMemberDisciplinary(id, { status: 0 }));
      return requests.filter(({ status }) => status !== 1);
    },
  });

/** Changes something about a room's members and reads them anew. */
export const useMemberChange = (id: GivenId) => {
  const screen = useOwnScreen();
  return useMutation({
    mutationFn: (change: (back: ReturnType<typeof backEnd>) => Promise<unknown>) =>
      thenReload(change(backEnd()), () => reload(membersKey(id))),
    onMutate: () => lateNews({ matter: 'DisciplinaryDetailScreen.participantList' }, screen),
    onError: (failure, _, late) => late?.tellFailure(failure),
  });
};

// Cases

const roomCasesKey = (roomId: GivenId) => ['mdt_cases', String(roomId)];
const CASE = ['mdt_case'];

/** The queries that show a room's cases, also on screens below a running meeting */
export const keysOfCases = (roomId: GivenId) => [countsKey(roomId), roomCasesKey(roomId), CASE];

type CaseFilter = { status?: MdtCase['status']; search?: string };

/** In milliseconds: the others in the meeting see at the same time which case comes next. */
const FOLLOWED = 30_000;

/** The cases of a room, followed while the doctor looks at them; the latest by `sort` come first. */
const useSortedCases = (
  sort: 'mdt_date' | 'created_at',
  mdt_room_id: GivenId,
  { status, search = '' }: CaseFilter,
) => {
  const pages = usePages({
    refetchInterval: FOLLOWED,
    queryKey: [...roomCasesKey(mdt_room_id), status ?? 'all', search, sort],
    load: (page) =>
      backEnd().getMdtRoomDiseases({
        mdt_room_id,
        status,
        search,
        page,
        limit: 100,
        sort,
        sort_by: 'desc',
      }),
  });
  return { ...pages, rows: pages.rows && discussedFirst(pages.rows) };
};

/** Those that were discussed last come first. */
export const useCases = (roomId: GivenId, filter: CaseFilter) =>
  useSortedCases('mdt_date', roomId, filter);

/** For whoever is about to enter the meeting: those that were added last come first. */
export const useCasesAhead = (roomId: GivenId, filter: CaseFilter) =>
  useSortedCases('created_at', roomId, filter);

/** There is one at most, and neither of the lists above has it. */
export const useDiscussedCase = (mdt_room_id: GivenId) =>
  useScreenQuery({
    queryKey: [...roomCasesKey(mdt_room_id), 'discussed'],
    queryFn: async () => {
      const found = await backEnd().getMdtRoomDiseases({ mdt_room_id, status: DISCUSSED });
      return rowsOf(found)[0] ?? null;
    },
  }).data;

const caseQuery = (id: GivenId) => ({
  queryKey: [...CASE, String(id)],
  queryFn: () => backEnd().getMdtRoomDiseaseDetail(id).catch(unlessGone),
});

/**
 * A case that was opened from a list. Until it is read, it is shown as `listed`: what was read the last
 * time may be older.
 */
export const useCase = (listed: MdtCase) => {
  const [openedAt] = useState(Date.now);
  const query = useScreenQuery(caseQuery(listed.id));
  return query.dataUpdatedAt < openedAt ? { ...query, data: listed } : query;
};

/** The case that files belong to. Who comes from a slide has only its number. */
export const useCaseOfFiles = (id: GivenId, listed?: MdtCase) =>
  useScreenQuery({ ...caseQuery(id), ...READ_ONCE, enabled: !listed }).data ?? listed;

export const useCaseFiles = (id: GivenId, type: MdtAttachment['type'], search: string) =>
  usePages({
    queryKey: ['mdt_case_files', String(id), type, search],
    load: (page) =>
      backEnd().getMdtRoomDiseaseAttachment({ mdt_room_disease_id: id, type, search, page }),
  });

// A plain meeting

/** Polled faster until the meeting has its video room. */
export const useMeetingRoom = (id: GivenId) =>
  useScreenQuery({
    queryKey: ['meeting_room', String(id)],
    queryFn: async () => (await backEnd().getMeetingDetail(id).catch(unlessGone)) || null,
    refetchInterval: untilThere((meeting) => !!meeting?.room?.room100ms_id),
  });

/** Who takes part on that day */
export const useMeetingPeople = (id: GivenId, day: string | Date = hospitalToday()) => {
  const date = localTime(day).format(MEMBER_DAY);
  return useScreenQuery({
    queryKey: ['meeting_people', String(id), date],
    queryFn: async () => rowsOf(await backEnd().getMeetingMembers(id, { date })),
  });
};

/** A meeting's files, without those that were deleted */
const meetingFiles = async (id: GivenId, page: number, search = '') => {
  const asked = { search, page, limit: 100, sort: 'created_at', sort_by: 'asc' } as const;
  const files = await backEnd().getMeetingAttachment(id, asked);
  return { ...files, data: files.data.filter(({ ditemted }) => !Number(ditemted)) };
};

export const useMeetingFiles = (id: GivenId, search: string) =>
  usePages({
    queryKey: ['meeting_files', String(id), search],
    load: (page) => meetingFiles(id, page, search),
  });

export const useMeetingFileCount = (id: GivenId) =>
  useScreenQuery({
    queryKey: ['meeting_file_count', String(id)],
    queryFn: async () => (await allRows((page) => meetingFiles(id, page))).length,
  }).data;
