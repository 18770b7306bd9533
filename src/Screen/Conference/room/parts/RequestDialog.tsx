/*
 * Words a host's request and puts it to the doctor as a dialog. A request has either a role or a
 * device, and that decides which texts are taken. The dialog is visible as long as it is mounted,
 * so the caller has to remove it after an answer.
 */
import { useText } from '../../../../i18n/useText';
import { roleText } from '../people';
import type { HostRequest } from '../useConferenceStay';
import { RoomDialog } from './RoomDialog';

/**
 * Title first, then the question, by the device of the request.
 */
const texts = {
  video: ['VideoConference.requestCam', 'VideoConference.requestVideoAsk'],
  audio: ['VideoConference.requestMic', 'VideoConference.requestAudioAsk'],
} as const;

export const requestTexts = (request: HostRequest, t: ReturnType<typeof useText>) => {
  const [title, question] =
    'role' in request
      ? (['VideoConference.changeRole', 'VideoConference.changeRoleQuestion'] as const)
      : texts[request.device];
  // Begins with a space of its own, so that a request for a device leaves none at the end.
  const role = 'role' in request ? ` ${t(roleText(request.role))}` : '';
  // Without a sender, the sentence would start with a space; trim takes it away.
  return { title: t(title), question: `${request.from ?? ''} ${t(question)}${role}`.trim() };
};

type Props = { request: HostRequest; onReject: () => void; onAccept: () => void };

/** Asks the doctor for what a host wants of him. The host doesn't hear of a refusal. */
export const RequestDialog = ({ request, onReject, onAccept }: Props) => {
  const t = useText();
  const { title, question } = requestTexts(request, t);
  return (
    <RoomDialog
      visible
      comesUnasked
      onClose={onReject}
      onConfirm={onAccept}
      title={title}
      text={question}
      closeLabel={t('VideoConference.reject')}
      confirmLabel={t('VideoConference.accept')}
    />
  );
};
