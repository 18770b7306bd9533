/*
 * Asks for a name, starting from userName, and passes it to join exactly as typed, provided it is
 * not empty. The screen decides just the wording: "Welcome" gives "Join a Meeting" and "Join",
 * while any other or none gives "Change Name" and "Set".
 */
import { useState } from 'react';
import { RoomDialog } from '../parts/RoomDialog';
import { RoomInput } from '../parts/RoomInput';
import type { NameWish, ToolProps } from './RoomTool';

/** Under which name somebody joins, or goes on */
export const UserIdModal = ({
  join,
  userName = '',
  screen,
  onClose,
}: NameWish & Pick<ToolProps, 'onClose'>) => {
  const [name, setName] = useState(userName);
  const isNew = screen === 'Welcome';
  return (
    <RoomDialog
      visible
      title={isNew ? 'Join a Meeting' : 'Change Name'}
      closeLabel="Cancel"
      confirmLabel={isNew ? 'Join' : 'Set'}
      isIncomplete={!name}
      onClose={onClose}
      onConfirm={() => join(name)}
    >
      <RoomInput
        autoFocus
        label="Enter user ID"
        placeholder="Enter user ID"
        value={name}
        onChangeText={setName}
      />
    </RoomDialog>
  );
};
