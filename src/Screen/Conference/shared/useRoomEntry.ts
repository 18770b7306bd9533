import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { ConferenceCircle } from '../../../api/records/conferences';
import type { Id } from '../../../api/records/values';
import { thenReload } from '../../../api/reload';
import { tellFailure } from '../../../api/tellFailure';
import { useAction } from '../../../Components/forms/useAction';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { callAccess } from '../../../platform/permissions/callAccess';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { attempt } from '../../../session/attempt';
import { useSession } from '../../../session/useSession';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { conferenceStep, isOwnerOf } from '../../Circle/records';
import { isCabin } from '../room/people';
import { askForToken } from './askForToken';
import { openRoom } from './openRoom';

/** What a video room belongs to: a circle, or a room of a conference. */
export type Place = Pick<
  ConferenceCircle,
  'id' | 'name' | 'logo' | 'created_by' | 'one_hundred_ms_conf_id'
>;

type Creation = {
  place: Place;
  /** Loads the place: the room may exist although the answer was lost. */
  read: () => Promise<Pick<Place, 'one_hundred_ms_conf_id'> | null>;
  /** Shows it. */
  reload: () => Promise<unknown>;
};

/** Milliseconds until the doctor is told that the wait is longer than usual */
const PATIENCE = 8000;

const conferenceRole = (text: string): string | null => JSON.parse(text).conference;

/** The role that the organisers gave the doctor; else he takes the usual one. */
const findRole = async (circle_id: Id, user_id: Id, usual: string) => {
  const member = await backEnd().postMyRoleInCircleConference({ circle_id, user_id });
  const { id, one_hundred_ms_role } = member;
  if (one_hundred_ms_role) return conferenceRole(one_hundred_ms_role) || usual;
  const role = JSON.stringify({ conference: usual, livestream: null });
  const given = await backEnd().putAssignCircleConference({ role, circle_member_id: id });
  return (given?.one_hundred_ms_role && conferenceRole(given.one_hundred_ms_role)) || usual;
};

/** If the doctor refuses, he can still enter, but isn't seen or heard. */
const askForDevices = async (role: string) => {
  if (role === 'presenter') await videoAccess.request();
  else if (isCabin(role)) await callAccess.microphone();
};

const BELOW = { at: 'bottom' } as const;

/** The way into a video room, with a token for one role. */
export const useRoomEntry = () => {
  const screen = useOwnScreen();
  const user_id = useSession()?.userID ?? 0;
  const [isEntering, setEntering] = useState(false);

  /** The button waits for it. */
  const patiently = async (work: Promise<unknown>) => {
    const patience = setTimeout(() => {
      if (screen.isInFront())
        tell(translate('Meeting.noAnswer'), { more: translate('Meeting.mayWait') });
    }, PATIENCE);
    await work.finally(() => clearTimeout(patience));
  };

  const admit = async (place: Place, givenRole?: string, onAdmitted?: () => void) => {
    const room_id = place.one_hundred_ms_conf_id ?? '';
    const usual = isOwnerOf(place, user_id) ? 'presenter' : 'guest';
    const role = givenRole ?? (await findRole(place.id, user_id, usual));
    const room_token = await askForToken({ user_id, room_id, role });
    if (!givenRole) await attempt('Room devices', () => askForDevices(role));
    // The doctor may have gone back while he waited.
    if (!screen.isInFront()) return;
    onAdmitted?.();
    const { id: circleId, name: circleName, logo } = place;
    await openRoom({ room_token, room_id, role, circleId, circleName, logo }, screen);
  };

  const enter = useOneAtATime(async (...entry: Parameters<typeof admit>) => {
    setEntering(true);
    await patiently(admit(...entry)).catch((failure) => {
      // Who has gone on to a patient would take it for that one's visit.
      if (screen.isInFront())
        tellFailure(
          failure,
          () => tell(translate('circle.joinConfRoomNope'), BELOW),
          undefined,
          (reason) => tell(reason, BELOW),
        );
    });
    setEntering(false);
  });

  const [create, isCreating] = useAction({
    about: ({ place }: Creation) => ({ matter: 'VideoConference.createRoom', name: place.name }),
    run: async (news, { place, read, reload }) => {
      const creation = backEnd()
        .createCircleConference(place.id, {})
        .catch(async (failure) => {
          if (!(await read())?.one_hundred_ms_conf_id) throw failure;
        });
      await patiently(thenReload(creation, reload));
      news.tell(translate('circle.createConfRoomDone'), BELOW);
    },
    onRefused: (news) => {
      const failed = translate('circle.createConfRoomNope');
      news.alert(failed, () => tell(failed, BELOW));
    },
  });

  return {
    isBusy: isEntering || isCreating,
    stepTo: (place: Place) => conferenceStep(place, user_id),
    /** Without a `givenRole`, the doctor enters in the role that the organisers have given him. */
    enter,
    /** The owner creates the room first and enters it with a second press. */
    create,
  };
};
