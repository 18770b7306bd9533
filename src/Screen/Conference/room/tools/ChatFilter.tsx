/*
 * Shows the current recipient on a menu button and offers three groups in the menu: everybody, the
 * roles and the other people. Each group is a Choice of its own, but a pick in any of them
 * replaces the whole recipient. The choice itself is kept by the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../../Image/Images';
import type { RoomAccess } from '../../../../meeting/useRoom';
import { everybody, type Peer, type Recipient } from '../../../../platform/videoRooms/records';
import { capitalised } from '../../../../utils/text';
import { isPerson } from '../people';
import { roomColors } from '../roomColors';
import { Choice } from './Choice';
import { Menu } from './Menu';
import { rolesIn } from './rolesIn';

type Props = {
  room: RoomAccess;
  peers: readonly Peer[];
  recipient: Recipient;
  onChoose: (recipient: Recipient) => void;
};

/**
 * Names a recipient for the button and for the first group. Several roles are joined by commas,
 * and what is neither a person nor roles is called "Everyone".
 */
const labelOf = (recipient: Recipient) => {
  if (recipient.type === 'peer') return recipient.name;
  return recipient.type === 'roles' ? recipient.roles.join(', ') : 'Everyone';
};

/** For whom the next message is: everybody, those in a role, or one person */
export default function ChatFilter({ room, peers, recipient, onChoose }: Props) {
  const others = peers.filter((peer) => !peer.isLocal && isPerson(peer));
  // A recipient is a record of its own, not the Peer from the list, so people are matched by their
  // ID. If that person has left, nobody is ticked, while the button still shows the name.
  const chosenID = recipient.type === 'peer' ? recipient.peerID : undefined;
  return (
    <View style={styles.filter}>
      <Menu label="Send to" text={capitalised(labelOf(recipient))}>
        {(close) => {
          // All three groups go through here, so each pick closes the menu before it is passed on.
          const choose = (wanted: Recipient) => {
            close();
            onChoose(wanted);
          };
          // Everybody is ticked only if the recipient is the shared object itself. Roles are
          // strings and match by value; pressing one replaces all roles chosen before.
          return (
            <>
              <Choice
                picture={Images.USERS_TWO}
                options={[everybody]}
                chosen={[recipient]}
                textOf={labelOf}
                onChoose={choose}
              />
              <View style={styles.divider} />
              <Choice
                options={rolesIn(room)}
                chosen={recipient.type === 'roles' ? recipient.roles : []}
                onChoose={(role) => choose({ type: 'roles', roles: [role] })}
              />
              <View style={styles.divider} />
              <Choice
                picture={Images.ACCOUNT_PERSON}
                options={others}
                chosen={others.filter(({ peerID }) => peerID === chosenID)}
                textOf={({ name }) => name}
                onChoose={({ peerID, name }) => choose({ type: 'peer', peerID, name })}
              />
            </>
          );
        }}
      </Menu>
    </View>
  );
}

const styles = StyleSheet.create({
  filter: { marginHorizontal: 16, marginVertical: 4 },
  divider: { backgroundColor: roomColors.border, height: 1 },
});
