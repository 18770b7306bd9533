/*
 * Holds the room lists and the request to join a room. The lists are fetched in pages under their
 * own query keys; joining tells the outcome to the doctor and has the list of other rooms loaded
 * again.
 */
import { useMutation } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { LAST_CHANGED_FIRST, usePages } from '../../../api/pages';
import type { MdtRoom } from '../../../api/records/mdtRooms';
import type { MeetRoom } from '../../../api/records/meetingRooms';
import { reload, thenReload } from '../../../api/reload';
import { tellFailure } from '../../../api/tellFailure';
import { translate } from '../../../i18n/i18n';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { tell } from '../../../utils/tell';

/**
 * Shared by both lists, so they have the same page size and order.
 */
const ROOMS = { limit: 100, ...LAST_CHANGED_FIRST } as const;

/** The rooms of the doctor's workspace that he doesn't belong to */
export const useOtherRooms = () => {
  const clinic_id = useWorkspaceId();
  // The workspace is part of the key, so rooms of one workspace aren't shown from the cache in
  // another.
  return usePages<MdtRoom>({
    queryKey: ['mdt_other_rooms', clinic_id],
    load: (page) => backEnd().getDisciplinaryByWs({ ...ROOMS, clinic_id, page }),
  });
};

export const useAskToJoin = () => {
  return useMutation({
    // The reload names just the first part of the key used in useOtherRooms; the two must be
    // changed together.
    mutationFn: (id: MdtRoom['id']) =>
      thenReload(backEnd().askToJoin(id, { role: 2 }), () => reload(['mdt_other_rooms'])),
    onSuccess: () => tell(translate('CheckinListingScreen.requestToJoin')),
    onError: (failure) => tellFailure(failure),
  });
};

export const useOwnMeetingRooms = () =>
  usePages<MeetRoom>({
    queryKey: ['own_meeting_rooms'],
    // Sends no workspace, which is why the key has none.
    load: (page) => backEnd().getMeetingList({ ...ROOMS, page }),
  });
