/*
 * Asks for confirmation before the room or its live stream is ended. Both dialogs share the same
 * final look and leave the order to Question, which closes first and then sends the request;
 * tellIfFailed takes care of the answer.
 */
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { ElapsedTime } from '../../../../meeting/ElapsedTime';
import { clock } from '../../../../utils/clock';
import { roomTexts } from '../roomTexts';
import { tellIfFailed } from '../tellIfFailed';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

const final = { isFinal: true, picture: Images.DANGER };

export const EndRoomModal = ({ room, onClose }: ToolProps) => {
  const t = useText();
  return (
    <Question
      {...final}
      title={t('VideoConference.end')}
      text={t('VideoConference.endMess')}
      closeLabel={t('VideoConference.endNo')}
      confirmLabel={t('VideoConference.endYes')}
      onClose={onClose}
      onChange={() => void tellIfFailed(room.requests.endRoom())}
    />
  );
};

export const EndHlsModal = ({ room, notes, onClose }: ToolProps) => {
  // The two are used separately: without streamUrl the question is incomplete, and without
  // streamedSince just the running time is left out. streamedSince is text and is parsed to
  // milliseconds for ElapsedTime.
  const { streamUrl, streamedSince } = notes;
  return (
    <Question
      {...final}
      title="End live stream for all?"
      text="Your stream will end and everone will go offline immediately in this room. You can’t undo this action."
      closeLabel="Don’t End"
      confirmLabel="End Stream"
      isIncomplete={!streamUrl}
      onClose={onClose}
      onChange={() => void tellIfFailed(room.requests.endStream())}
    >
      {streamedSince ? (
        <ElapsedTime start={Date.parse(streamedSince)} format={clock} style={roomTexts.strong} />
      ) : null}
    </Question>
  );
};
