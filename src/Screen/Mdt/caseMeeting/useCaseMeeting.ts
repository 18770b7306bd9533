/*
 * Joins the parts of a case meeting into one object for its screen: the stay in the video room,
 * the attendance log, the cases and check-ins of the day, the shared slides and the tile on the
 * stage. The stay comes first, because its local peer starts the log, its trouble can end the
 * slides, and its peers feed the tiles and the list of those present. What the doctor does with
 * the slides goes through tell, which changes his own state and whispers it to the others.
 */
import { useEffect } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { everybodysNodes } from '../../../meeting/peerTrackNodes';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { useMeetingStay } from '../../../meeting/useMeetingStay';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../session/useDoctorId';
import { useAppSelector } from '../../../store/store';
import { logMdtEvent } from '../logMdtEvent';
import { diagnosisOf } from '../records';
import { slideLanguages } from './parts/LanguageSheet';
import { type SlideLanguage, slideBeside } from './presentation';
import {
  type OpenRoom,
  ROOM_SCREEN,
  reloadCases,
  useCheckins,
  useMeetingCases,
  useRoomMembers,
} from './queries';
import { useChosenTile } from './useChosenTile';
import { usePresentation } from './usePresentation';
import { useRoomLog } from './useRoomLog';
import { withMemberNames } from './withMemberNames';
import { withThoseInside } from './withThoseInside';

/** What the doctor sees and does in a case meeting. */
export const useCaseMeeting = (room: OpenRoom, onShrink: () => void, guard: RoomGuard) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const selectDate = useAppSelector((state) => state.meetReducer.meetInfo.selectDate);
  const roomName = room.room?.room_name;
  const stay = useMeetingStay({
    askForToken: () => backEnd().getTwilioConferenceToken(),
    roomName,
    guard,
  });
  const members = useRoomMembers(room.id, selectDate);
  // Attendance begins once there is a local peer. The day can still move back to the evening
  // before, and cases and check-ins are then asked for with that day.
  const { start, day } = useRoomLog(room.id, !!stay.localPeer);
  const cases = useMeetingCases(room.id, day);
  const { data, error, isFetching, refetch: readCheckins } = useCheckins(room, day);

  const doctorId = useDoctorId();
  // Undefined until the members have loaded, or if the doctor isn't among them. It only travels
  // along with each change he tells.
  const role = members.data?.find(({ doctor_id }) => doctor_id === doctorId)?.role;
  const { trouble } = stay;
  // These three troubles take the room name away from usePresentation, which then leaves its
  // channel and returns to the first presentation. Any other trouble keeps the slides connected.
  const isOut = trouble === 'removed' || trouble === 'ended' || trouble === 'duplicate';
  const { shown, isInStep, tell, tellDecision } = usePresentation(
    isOut ? undefined : roomName,
    role,
    () => void reloadCases(room.id),
  );

  const nodes = withMemberNames(everybodysNodes(stay.peers), t('TwilioWebRTC.you'), members.data);
  const stage = useChosenTile(nodes);

  const { showing_id } = shown;
  const isKnown = cases.data?.some(({ id }) => id === showing_id);
  // With cases 4 and 7 loaded and 9 on show, this is 9. Before the cases have loaded, any number
  // on show counts as missing.
  const missingId = typeof showing_id === 'number' && !isKnown ? showing_id : undefined;
  const { refetch } = cases;
  // Depends on the id and not on the cases, so an id that stays missing isn't asked for over and
  // over. With cancelRefetch false, a request already under way is used instead of being started
  // again.
  useEffect(() => {
    // A case that somebody has added during the meeting
    if (missingId) void refetch({ cancelRefetch: false });
  }, [missingId, refetch]);

  // The lost line comes first, since the state shown may be out of date without it. A case is
  // called missing only when no request is running that could still bring it.
  const slideTrouble = (): TextKey | undefined => {
    if (!isInStep) return 'VideoVisit.reconnecting';
    return missingId && !cases.isFetching ? 'CaseSlides.missing' : undefined;
  };

  const log = (name: string, more?: object) =>
    logMdtEvent(name, ROOM_SCREEN, { id: room.id, title: room.name }, more);
  const language = slideLanguages[shown.language].name;

  const shrink = () => {
    log('View picture in picture mode');
    onShrink();
  };

  // Check-ins stay undefined until they have loaded, rather than listing only the doctors who are
  // in the room.
  return {
    ...stay,
    room,
    day,
    members,
    cases,
    start,
    nodes,
    log,
    shrink,
    checkins: {
      error,
      isFetching,
      refetch: readCheckins,
      data: data && withThoseInside(data, members.data, stay.peers),
    },
    ...stage,
    isOut,
    shown,
    isInStep,
    tellDecision,
    slideTrouble,

    togglePresentation() {
      // Here shown still holds the state before the press, so the language is logged when the
      // slides are switched on.
      if (shown.show_slide) log('Click to presentation button on presentation session');
      else log('Click to presentation button', { language });
      tell('changeModePresent', { show_slide: !shown.show_slide });
    },
    turnSlide(step: 1 | -1) {
      const next = slideBeside(showing_id, cases.data ?? [], step);
      const disease = cases.data?.find(({ id }) => id === next);
      // The log needs a loaded case for its id and name, but the turn is told either way.
      if (disease)
        log('Click to the next/previous button', {
          'case id': disease.id,
          'case name': diagnosisOf(disease) ?? 'no name',
        });
      tell('changeSlideShow', { showing_id: next });
    },
    chooseLanguage: (chosen: SlideLanguage) => tell('changePresentLanguage', { language: chosen }),

    openCases() {
      // Shrinks before navigating, so this way out is logged as picture in picture mode too.
      shrink();
      navigate('DisciplinaryDiseaseList', { mdt_room_id: room.id });
    },
    openRoom() {
      shrink();
      const doctorList = members.data ?? [];
      navigate('DisciplinaryRoomDetail', { item: room, selectDate, doctorList });
    },
  };
};

export type CaseMeeting = ReturnType<typeof useCaseMeeting>;
