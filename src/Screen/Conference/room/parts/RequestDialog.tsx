import { useText } from '../../../../i18n/useText';
import { roleText } from '../people';
import type { HostRequest } from '../useConferenceStay';
import { RoomDialog } from './RoomDialog';

type Props = {
  visible: boolean;
  request: HostRequest;
  onReject: () => void;
  onAccept: () => void;
};

const texts = {
  video: ['VideoConference.requestCam', 'VideoConference.requestVideoAsk'],
  audio: ['VideoConference.requestMic', 'VideoConference.requestAudioAsk'],
} as const;

/** A host wants something of the doctor; nobody hears of a refusal. */
export const RequestDialog = ({ visible, request, onReject, onAccept }: Props) => {
  const t = useText();
  const [title, question] =
    'role' in request
      ? (['VideoConference.changeRole', 'VideoConference.changeRoleQuestion'] as const)
      : texts[request.device];
  const role = 'role' in request ? ` ${t(roleText(request.role))}` : '';
  return (
    <RoomDialog
      visible={visible}
      onClose={onReject}
      onConfirm={onAccept}
      title={t(title)}
      text={`${request.from} ${t(question)}${role}`}
      closeLabel={t('VideoConference.reject')}
      confirmLabel={t('VideoConference.accept')}
    />
  );
};
