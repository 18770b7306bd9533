/*
 * Asks how roles are to change: for one peer, for the tracks of everybody in a role, or for
 * several roles at once. Each question offers the roles from `rolesIn(room)`, keeps the answers in
 * its own state and sends nothing until `Question` calls `onChange`. The request's promise then
 * goes to `tellIfFailed`, and `void` marks that the handler doesn't wait for it.
 */
import { useState } from 'react';
import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import type { Peer } from '../../../../platform/videoRooms/records';
import { toggled } from '../../../../utils/toggled';
import { roomColors } from '../roomColors';
import { tellIfFailed } from '../tellIfFailed';
import { Choice } from './Choice';
import { MenuChoice } from './MenuChoice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';
import { rolesIn } from './rolesIn';

export const ChangeRoleModal = ({ room, peer, onClose }: ToolProps & { peer: Peer }) => {
  const [role, setRole] = useState(peer.role.name);
  // Passed on inverted: with the switch off, the third argument of `changeRole` is true. The
  // doctor's own peer gets no switch, so for him it stays true.
  const [isAsked, setAsked] = useState(false);
  return (
    <Question
      title="Change Role"
      text={`Change the role of '${peer.name}' to`}
      onClose={onClose}
      onChange={() => void tellIfFailed(room.requests.changeRole(peer, role, !isAsked))}
    >
      <MenuChoice label="Role" options={rolesIn(room)} chosen={[role]} onChoose={setRole} />
      {peer.isLocal ? null : (
        <SwitchRow
          label="Request permission from the user"
          isOn={isAsked}
          onSwitch={setAsked}
          color={roomColors.text}
        />
      )}
    </Question>
  );
};

/**
 * The choice shows the keys, and the request takes the values: 'VIDEO' is sent as 'video'.
 */
const trackTypes = { AUDIO: 'audio', VIDEO: 'video' } as const;

export const ChangeTrackStateForRoleModal = ({ room, localPeer, onClose }: ToolProps) => {
  const { mute, unmute } = localPeer.role.permissions;
  // A missing permission yields `false`, which the filter drops, so the list holds just what the
  // doctor's role permits.
  const states = [mute && 'MUTE', unmute && 'UNMUTE'].filter((state) => state !== false);
  const [role, setRole] = useState(localPeer.role.name);
  // With both permissions this starts at 'UNMUTE', with one at that one. With none it is
  // undefined, which marks the question as incomplete.
  const [state, setState] = useState(states.at(-1));
  const [type, setType] = useState<keyof typeof trackTypes>('VIDEO');
  return (
    <Question
      title="Change Track State For Role"
      isIncomplete={!state}
      onClose={onClose}
      onChange={() =>
        void tellIfFailed(room.requests.setRoleMuted(role, trackTypes[type], state === 'MUTE'))
      }
    >
      <MenuChoice label="Role" options={rolesIn(room)} chosen={[role]} onChoose={setRole} />
      <Choice
        label="Track State: "
        options={states}
        chosen={state ? [state] : []}
        onChoose={setState}
      />
      <Choice
        label="Track Type: "
        options={['AUDIO', 'VIDEO']}
        chosen={[type]}
        onChoose={setType}
      />
    </Question>
  );
};

export const ChangeBulkRoleModal = ({ room, onClose }: ToolProps) => {
  const [former, setFormer] = useState<readonly string[]>([]);
  const [target, setTarget] = useState<string>();
  const roles = rolesIn(room);
  const toggle = (role: string) => setFormer(toggled(former, role));

  const change = () => {
    // The target may be among the ticked roles, but nobody has to move from a role to itself: A
    // and B ticked with target B sends [A]. If B alone is ticked, nothing is left and no request
    // goes out.
    const moving = former.filter((role) => role !== target);
    if (target && moving.length > 0) void tellIfFailed(room.requests.changeRoles(moving, target));
  };
  return (
    <Question
      title="Bulk Role Change"
      isIncomplete={!target || former.length === 0}
      onClose={onClose}
      onChange={change}
    >
      <MenuChoice
        isMany
        label="Select Roles to Change"
        placeholder="Select Roles"
        title="Select Role to Change"
        options={roles}
        chosen={former}
        onChoose={toggle}
      />
      <MenuChoice
        label="Target Role"
        placeholder="Select Role"
        title="Select Target Role"
        options={roles}
        chosen={target ? [target] : []}
        onChoose={setTarget}
      />
    </Question>
  );
};
