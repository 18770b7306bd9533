/*
 * Decides what fills the middle of the conference room. The checks run in a fixed order: not
 * joined yet, viewer of the stream, somebody on the stage, and at last an empty stage. An empty
 * stage shows the loading sign first and a welcome after some seconds, since the tracks of the
 * others may come later than the doctor's own entry.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { type FailureProps, lazyPart } from '../../../../Components/frame/lazyPart';
import { useText } from '../../../../i18n/useText';
import { Notice } from '../../../../meeting/Notice';
import { isStreamViewer } from '../../../../platform/videoRooms/isStreamViewer';
import { isOutdated } from '../../../../utils/isOutdated';
import { useDebounced } from '../../../../utils/useDebounced';
import { stageTiles } from '../people';
import { roomColors } from '../roomColors';
import type { RoomShape } from '../roomShape';
import { roomTexts } from '../roomTexts';
import type { ConferenceStay } from '../useConferenceStay';
import { StageGrid } from './StageGrid';

/**
 * Stands in for the stream when its code couldn't be loaded. An outdated app gets its own text, as
 * the cause is then a new version and not the connection.
 */
const FailedStream = ({ error, onReload }: FailureProps) => (
  <Notice tx={isOutdated(error) ? 'AppNavigation.newVersion' : 'VideoConference.lost'}>
    <PrimaryButton tx="common.reload" onPress={onReload} />
  </Notice>
);
/**
 * Loaded on demand, so those on the stage don't need the code of the player.
 */
const StreamView = lazyPart(() => import('./StreamView'), FailedStream, <LoadingOverlay />);

/** In milliseconds: for so long, an empty stage is taken for one that is still loading. */
const PATIENCE = 5000;

type Props = { conference: ConferenceStay; shape: RoomShape };

/** Whom the doctor sees: everybody on the stage, or their stream. */
export const RoomBody = ({ conference, shape }: Props) => {
  const { localPeer, peers, notes, trouble, access, media } = conference;
  // The time runs from the moment the doctor is in the room, not from the first drawing, so a slow
  // connection doesn't use it up.
  const hasWaited = useDebounced(!!localPeer, PATIENCE);
  const tiles = stageTiles(peers);

  const content = () => {
    // With trouble, the body stays empty instead of showing a loading sign that promises progress.
    if (!localPeer) return trouble ? null : <LoadingOverlay />;
    // Has to come before the look at the tiles: a viewer may well have peers on the stage, but
    // sees them through the stream.
    if (isStreamViewer(localPeer.role))
      return <StreamView room={access} peers={peers} notes={notes} />;
    if (tiles.length > 0)
      return (
        <StageGrid
          tiles={tiles}
          media={media}
          spotlight={notes.spotlight}
          shape={shape}
          onStopScreen={() => access?.devices.stopScreen()}
        />
      );
    // The doctor is among the peers himself, so a single one means that nobody else has come.
    return hasWaited ? <Waiting isFirst={peers.length === 1} /> : <LoadingOverlay />;
  };
  // Called as a function, not used as a component: it is a new function at each drawing, and React
  // would then mount the whole stage anew each time.
  return <View style={styles.body}>{content()}</View>;
};

/**
 * With guests in the room but nobody on the stage, the line about being the first is left out.
 */
const Waiting = ({ isFirst }: { isFirst: boolean }) => {
  const t = useText();
  return (
    <View role="status" style={styles.waiting}>
      <Text style={styles.welcome}>{t('VideoConference.welcome')}</Text>
      {isFirst ? <Text style={styles.line}>{t('VideoConference.firstOne')}</Text> : null}
      <Text style={styles.line}>{t('VideoConference.othersJoin')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  body: { flex: 1 },
  waiting: { flex: 1, gap: 8, justifyContent: 'center', paddingHorizontal: 32 },
  welcome: { ...roomTexts.huge, textAlign: 'center' },
  line: { ...roomTexts.reading, color: roomColors.paleText, textAlign: 'center' },
});
