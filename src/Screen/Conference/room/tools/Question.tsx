import { RoomDialog, type RoomDialogProps } from '../parts/RoomDialog';

type Props = Omit<RoomDialogProps, 'visible' | 'onConfirm' | 'closeLabel' | 'confirmLabel'> & {
  closeLabel?: string;
  confirmLabel?: string;
  /** Without it the dialog only closes. */
  onChange?: () => void;
};

/** Changes something in the room; closes without waiting for it. */
export const Question = ({ onClose, onChange, ...dialog }: Props) => (
  <RoomDialog
    visible
    closeLabel="Cancel"
    confirmLabel="Change"
    onClose={onClose}
    onConfirm={
      onChange &&
      (() => {
        onClose();
        onChange();
      })
    }
    {...dialog}
  />
);
