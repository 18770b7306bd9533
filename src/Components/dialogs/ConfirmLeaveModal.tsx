import { useText } from '../../i18n/useText';
import { ConfirmModal, type ConfirmModalProps } from './ConfirmModal';

type Props = Omit<ConfirmModalProps, 'onConfirm' | 'closeLabel' | 'confirmLabel'> & {
  onLeave: () => void;
};

/** Asks whether the doctor wants to leave the room that `confirmText` names. */
export const ConfirmLeaveModal = ({ onLeave, confirmText, ...box }: Props) => {
  const t = useText();
  return (
    <ConfirmModal
      {...box}
      onConfirm={onLeave}
      confirmText={`${t('TwilioWebRTC.wantLeave')}${confirmText}?`}
      closeLabel="VideoVisit.stay"
      confirmLabel="VideoVisit.leave"
    />
  );
};
