import { useKeepAwake } from 'expo-keep-awake';
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Notice, RoomNotice, type Texts } from '../../../meeting/RoomNotice';
import { goBack } from '../../../navigation/navigationService';
import type { VideoConferenceRoom } from '../shared/openRoom';
import { CabinSheet } from './parts/CabinSheet';
import { ChatSheet } from './parts/ChatSheet';
import { DeviceBar } from './parts/DeviceBar';
import { LeaveDialog } from './parts/LeaveDialog';
import { ParticipantsSheet } from './parts/ParticipantsSheet';
import { RequestDialog } from './parts/RequestDialog';
import { RoomBody } from './parts/RoomBody';
import { RoomHeader } from './parts/RoomHeader';
import { useConferenceStay } from './useConferenceStay';

const troubleTexts: Texts = {
  reconnecting: 'VideoVisit.reconnecting',
  lost: 'VideoConference.lost',
  refused: 'TwilioWebRTC.alertJoin',
  ended: 'VideoConference.ended',
  removed: 'VideoConference.removed',
  duplicate: 'VideoConference.duplicate',
};

/** A conference as its guests, speakers and interpreters have it. Removing it leaves the room. */
export const ConferenceRoom = ({ room }: { room: VideoConferenceRoom }) => {
  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
  // In a browser the room is narrower than the window.
  const [isPortrait, setPortrait] = useState(true);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setPortrait(layout.height >= layout.width);
  const conference = useConferenceStay(room.room_token);
  const { trouble, openPart, setOpenPart, peers, localPeer, request } = conference;
  const close = () => setOpenPart(undefined);

  const leave = () => {
    conference.leaveRoom();
    goBack();
  };

  return (
    <SafeAreaView onLayout={measure} style={styles.room}>
      <StatusBar style="light" />
      <RoomHeader
        title={room.circleName}
        isPortrait={isPortrait}
        conference={conference}
        onLeave={() => (localPeer ? setOpenPart('leave') : leave())}
      />
      {trouble ? (
        <RoomNotice trouble={trouble} texts={troubleTexts} onJoin={conference.joinRoom} />
      ) : null}
      {conference.isOnPhone ? <Notice tx="VideoConference.onPhone" /> : null}
      <RoomBody conference={conference} isPortrait={isPortrait} />
      <DeviceBar
        room={conference.hmsInstanceRef.current}
        localPeer={localPeer}
        isPortrait={isPortrait}
      />
      <LeaveDialog visible={openPart === 'leave'} onClose={close} onLeave={leave} />
      <ParticipantsSheet visible={openPart === 'people'} onClose={close} peers={peers} />
      <ChatSheet
        visible={openPart === 'chat'}
        onClose={close}
        chat={conference.chat}
        pinned={conference.notes.pinnedMessage}
      />
      <CabinSheet
        visible={openPart === 'cabins'}
        onClose={close}
        peers={peers}
        current={conference.cabin}
        onChoose={conference.setCabin}
      />
      {request ? (
        <RequestDialog
          visible={openPart === 'request'}
          request={request}
          onReject={close}
          onAccept={conference.acceptRequest}
        />
      ) : null}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({ room: { flex: 1 } });
