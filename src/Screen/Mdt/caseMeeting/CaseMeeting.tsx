/*
 * Draws one case meeting in one of three shapes: a small card while it isn't full screen, an
 * upright room, or a room turned on its side. One call of useCaseMeeting feeds whichever shape is
 * drawn. The stage is built once and put into either room, and what a doctor picks on it, a
 * picture or a decision to approve, comes back as state here. That state opens the viewer or the
 * confirm dialog beside the room, so both work the same in either position.
 */
import { useState } from 'react';
import { ConfirmModal } from '../../../Components/dialogs/ConfirmModal';
import { useLoadedAhead } from '../../../Components/frame/useLoadedAhead';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { HtmlContent } from '../../../Components/texts/HtmlView';
import { useText } from '../../../i18n/useText';
import { MeetingCard } from '../../../meeting/MeetingCard';
import { MeetingTile } from '../../../meeting/MeetingTile';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { useStayAwake } from '../../../utils/useStayAwake';
import { CaseStage } from './parts/CaseStage';
import { useIsSideways } from './parts/sideways';
import { TurnedRoom } from './parts/TurnedRoom';
import { UprightRoom } from './parts/UprightRoom';
import { type Approval, type OpenRoom, useApproval } from './queries';
import type { Picture } from './slides/CasePictures';
import { SlideViewMini } from './slides/SlideViewMini';
import { useCaseMeeting } from './useCaseMeeting';

/** What draws the texts of the slides */
const nextParts = [HtmlContent];

type Props = { room: OpenRoom; isFullScreen: boolean; onShrink: () => void; guard: RoomGuard };

/**
 * A case meeting: doctors who see each other and the same slides. Unmounting it leaves the room.
 */
export default function CaseMeeting({ room, isFullScreen, onShrink, guard }: Props) {
  const t = useText();
  useStayAwake();
  useLoadedAhead(nextParts);
  const meeting = useCaseMeeting(room, onShrink, guard);
  const { shown, cases, seen, log } = meeting;
  // Holds the doctor's wish, not what is drawn: isTurned also looks at whether he is out.
  const [wantsTurned, setTurned] = useState(false);
  // When the meeting is over for the doctor, show the room upright: only there can he leave it.
  const isTurned = wantsTurned && !meeting.isOut;
  const isSideways = useIsSideways();
  const [picture, setPicture] = useState<Picture>();
  const [approval, setApproval] = useState<Approval>();
  const { mutate: approve } = useApproval(room.id, meeting.tellDecision);

  // The hooks stand above this return because React needs the same ones on each render. While the
  // component stays mounted, shrinking to the card keeps the meeting and the wish to be turned.
  if (!isFullScreen) {
    if (!shown.show_slide)
      return (
        <MeetingCard stay={meeting}>
          {seen ? <MeetingTile node={seen} media={meeting.media} size="small" /> : null}
        </MeetingCard>
      );
    // The data may still be undefined here, as the cases load apart from the meeting.
    const slides = { shown, cases: cases.data, day: meeting.day };
    return (
      <MeetingCard stay={meeting} notice={meeting.slideTrouble()}>
        <SlideViewMini {...slides} name={room.name} />
      </MeetingCard>
    );
  }

  const turn = () => {
    // isTurned is still the state before the press, so only the way into the turned room is
    // logged, not the way back.
    if (!isTurned) log('View full screen presentation');
    setTurned(!isTurned);
  };
  const stage = (
    <CaseStage
      meeting={meeting}
      isTurned={isTurned}
      onTurn={turn}
      onOpenPicture={setPicture}
      onApprove={setApproval}
    />
  );
  // With no approval this falls to the cancel text, but the dialog is hidden then.
  const question = approval?.isApproval
    ? t('DisciplinaryScreen.approvalConfirm')
    : t('DisciplinaryScreen.approvalCancel');

  return (
    <>
      {isTurned ? (
        <TurnedRoom meeting={meeting} hasSlides={shown.show_slide} start={meeting.start}>
          {stage}
        </TurnedRoom>
      ) : (
        <UprightRoom meeting={meeting}>{stage}</UprightRoom>
      )}
      <ConfirmModal
        visible={!!approval}
        isFakeFullScreen={isTurned && isSideways}
        confirmText={`${question}\n${approval?.patient ?? ''}`}
        onClose={() => setApproval(undefined)}
        onConfirm={() => {
          // Sends the decision before the state is cleared, since clearing it is also what closes
          // the dialog.
          if (approval) approve(approval);
          setApproval(undefined);
        }}
      />
      {picture ? (
        <PictureViewer
          pictures={[picture.uri]}
          caption={[picture.name, picture.patient].filter(Boolean).join('\n')}
          onClose={() => setPicture(undefined)}
        />
      ) : null}
    </>
  );
}
