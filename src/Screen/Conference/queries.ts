/*
 * Holds the queries behind the conference screens. Long lists are read page by page through
 * `usePages`, single records and whole lists through `useScreenQuery`, and `useConference` joins
 * several queries into one result. A query's key names the arguments that its request depends on,
 * so that answers for different ids or keywords stay apart. The queries about a single room share
 * the beginning of their keys, which lets `reloadRoom` address them together.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQueries } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';
import type { GivenId } from '../../api/records/values';
import { reload } from '../../api/reload';
import { unlessGone } from '../../api/unlessGone';
import { untilThere } from '../../api/untilThere';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { useSettled } from '../../api/useSettled';
import { useSession } from '../../session/useSession';
import { useAppSelector } from '../../store/store';
import { readComingSessions } from '../Circle/queries';

/**
 * Asks for a list in one page of up to 1000 entries. What lies beyond that isn't read, unless the
 * caller counts `page_num` up as `useConferences` does.
 */
const WHOLE_LIST = { page_num: 1, page_size: 1000, order: 'asc' } as const;
/** The page size that loads all members of a room at once */
const ALL = 10_000_000;

/** Those for which the doctor is registered, the latest first. */
export const useConferences = () => {
  // The ids are part of the query key, so a changed list of registrations is read anew rather than
  // answered from the old pages.
  const ids = useAppSelector((state) => state.authStackReducer.conferenceListId) ?? [];
  return usePages({
    queryKey: ['conferences', ids],
    load: async (page_num) => {
      // `page_num` and `order` must come after the spread, because they replace the 1 and the
      // 'asc' of `WHOLE_LIST`.
      const latest = { ...WHOLE_LIST, page_num, order: 'desc', sort_by: 'start_date' } as const;
      // Without ids the server isn't asked, and the result is an empty list. Otherwise the
      // template joins the ids with commas: [3, 8] is sent as "3,8".
      return ids.length ? backEnd().getConferenceList({ ...latest, conference_ids: `${ids}` }) : [];
    },
  });
};

/**
 * The caller passes just one filter, either the doctor's own rooms or those of a group. An answer
 * without `data` becomes an empty list, since `undefined` would count as not loaded in `hasData`.
 */
const loadRooms = async (which: { is_faculty: 1 } | { conference_group_id: number }) => {
  const query = { ...which, ...WHOLE_LIST, sort_by: 'conf_order' };
  return (await backEnd().getConferenceCircleList(query)).data ?? [];
};

/**
 * Only `undefined` means that nothing has arrived. An empty list and `null` are answers too.
 */
const hasData = ({ data }: { data: unknown }) => data !== undefined;

/**
 * A conference with its rooms, and the rooms in which the doctor himself chairs or speaks. Lists
 * that are loaded are shown even if another one fails or takes long; that one is `missing`. They are many
 * for a conference, and so are its guests: all is read once.
 */
export const useConference = (id: GivenId) => {
  const conference = useScreenQuery({
    queryKey: ['conference', String(id)],
    queryFn: () => backEnd().getConferenceInfo(id),
  });
  // The request names no conference, so neither does the key, and one cached list serves whichever
  // conference is open.
  const ownRooms = useScreenQuery({
    queryKey: ['conference_own_rooms'],
    queryFn: () => loadRooms({ is_faculty: 1 }),
  });
  const groups = useScreenQuery({
    queryKey: ['conference_groups', String(id)],
    queryFn: async () => {
      const query = { conference_id: id, ...WHOLE_LIST, sort_by: 'id' };
      return (await backEnd().getConferenceCircleGroupsList(query)).data ?? [];
    },
  });
  // The number of groups is known only after they have loaded, and hooks can't be called in a
  // loop, so `useQueries` takes one query per group. They start on their own only while this
  // screen is focused.
  const isInFront = useIsFocused();
  const roomsOfGroups = useQueries({
    queries: (groups.data ?? []).map((group) => ({
      queryKey: ['conference_group_rooms', group.id],
      queryFn: () => loadRooms({ conference_group_id: group.id }),
      enabled: isInFront,
    })),
  });

  // The order matters: `missing` and `error` report the first match, so the conference itself
  // comes before the rooms of its groups. `roomsOfGroups` has the same order as `groups.data`,
  // which is why its entries can be found by place below.
  const lists = [conference, ownRooms, groups, ...roomsOfGroups];
  const isSettled = useSettled();
  // Until `isSettled`, each list must have data or have failed once. With two groups, five lists
  // are waited for; before the groups arrive there are three, and the pending groups hold the
  // result back. The failures are counted because a new attempt clears the `error` of a query
  // without data, which would make the screen wait again.
  const isReady = isSettled || lists.every((list) => hasData(list) || list.errorUpdateCount > 0);
  // `data` stays undefined until something can be shown. An error is passed on if its list still
  // has older data, or if no list has any. When other lists did load, a failed one without data
  // appears only as `missing`, so it doesn't push aside what is there.
  return {
    data:
      isReady && lists.some(hasData)
        ? {
            conference: conference.data,
            ownRooms: ownRooms.data ?? [],
            // Groups without rooms aren't ready yet, so leave them out.
            groups: (groups.data ?? [])
              .map((group, place) => ({ ...group, rooms: roomsOfGroups[place]?.data ?? [] }))
              .filter(({ rooms }) => rooms.length > 0),
            missing: lists.find((list) => !hasData(list)),
          }
        : undefined,
    error: lists.find((list) => list.error && (hasData(list) || !lists.some(hasData)))?.error,
    isFetching: lists.some(({ isFetching }) => isFetching),
    // Asks for all lists again, loaded or not, and resolves when the last of them has finished.
    refetch: () => Promise.all(lists.map(({ refetch }) => refetch())),
  };
};

/**
 * The user's id is in the key, so that one account never sees the answer given to another.
 */
export const useMayCheckIn = (conferenceId: GivenId) => {
  const userId = useSession()?.userID ?? 0;
  const { data } = useScreenQuery({
    queryKey: ['conference_checkin_role', String(conferenceId), userId],
    queryFn: () => backEnd().checkConferenceRole(userId, conferenceId),
  });
  // Only a plain `true` grants it. While the answer is loading, and when the request fails without
  // an earlier answer, the result is false.
  return data === true;
};

/**
 * Each keyword has pages of its own, ten sessions at a time and sorted by title.
 */
export const useConferenceSessions = (conference_id: GivenId, keyword: string) =>
  usePages({
    queryKey: ['conference_sessions', String(conference_id), keyword],
    load: (page_num) => {
      const page = { page_num, page_size: 10, order: 'asc', sort_by: 'title' } as const;
      return backEnd().getConferenceSessionList({ conference_id, keyword, ...page });
    },
  });

export const GUESTS = 1;
export const PRESENTERS = 2;

/**
 * `registration_type` is in the key as well as in the request, so guests and presenters with the
 * same keyword don't share pages.
 */
export const useRegistrants = (
  conference_id: GivenId,
  registration_type: typeof GUESTS | typeof PRESENTERS,
  keyword: string,
) =>
  usePages({
    queryKey: ['conference_registrants', String(conference_id), registration_type, keyword],
    load: (page_num) =>
      backEnd().getConferenceMemberList({
        conference_id,
        registration_type,
        keyword,
        status: 2,
        page_num,
        page_size: 10,
        order: 'asc',
        sort_by: 'highline_order',
      }),
  });

/**
 * Keys that belong to a room must begin with this one, as those for its sessions and people do.
 * Otherwise `reloadRoom` wouldn't reach them. `String` makes 5 and "5" the same room.
 */
const roomKey = (id: GivenId) => ['conference_room', String(id)];

/** Reads a room anew, with all that belongs to it. */
export const reloadRoom = (id: GivenId) => reload(roomKey(id));

/** A room of a conference */
export const useConferenceRoom = (id: GivenId) =>
  useScreenQuery({
    queryKey: roomKey(id),
    // A failure goes through `unlessGone` first. The condition for the repeated reading is met
    // once the room has a `one_hundred_ms_conf_id`; a room that is `null` doesn't meet it.
    queryFn: () => backEnd().getConferenceCircleDetails(id).catch(unlessGone),
    refetchInterval: untilThere((room) => !!room?.one_hundred_ms_conf_id),
  });

export const useRoomSessions = (circle_id: GivenId) =>
  useScreenQuery({
    queryKey: [...roomKey(circle_id), 'sessions'],
    queryFn: () => readComingSessions(circle_id),
  });

const roles = { chairs: 4, speakers: 5, staff: 1 } as const;

/** Who chairs a room, who speaks there, and who looks after the technology */
export const useRoomPeople = (circleId: GivenId) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: [...roomKey(circleId), 'people'],
    // The three roles are requested at the same time. If one request fails, the whole query fails,
    // so a screen never takes a part that couldn't be read for an empty one.
    queryFn: async () => {
      const load = async (part: keyof typeof roles) => {
        const query = { page_num: 1, page_size: ALL, role: roles[part] };
        return (await backEnd().getCircleConferenceMembersList(circleId, query)).data ?? [];
      };
      const [chairs, speakers, staff] = await Promise.all([
        load('chairs'),
        load('speakers'),
        load('staff'),
      ]);
      return { chairs, speakers, staff };
    },
  });

export const useConferenceSession = (id: GivenId) =>
  useScreenQuery({
    queryKey: ['conference_session', String(id)],
    queryFn: async () => {
      const found = await backEnd().getConferenceSchedulesDetails(id).catch(unlessGone);
      const session = found?.circle_session_data;
      // An answer without a session id becomes `null`, which says that there is no such session.
      // It can't be `undefined`, because a query function must not return that.
      return session?.id ? session : null;
    },
  });
