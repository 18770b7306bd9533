/*
 * Lists the people in the room in a sheet, with a search field over them. The peers are first
 * turned into participants, whose number goes into the title, and People then narrows them by the
 * typed text. That text lives in People, so the title keeps counting everybody while a search
 * hides some.
 */
import { memo, useState } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { SearchField } from '../../../../Components/forms/SearchField';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { aboutOf } from '../../../../meeting/aboutPeer';
import type { Peer } from '../../../../platform/videoRooms/records';
import { Colors } from '../../../../utils/colors';
import { withCount } from '../../../../utils/counts';
import { isFoundIn } from '../../../../utils/isNamed';
import { participantsOf, roleText } from '../people';
import { roomTexts } from '../roomTexts';
import { PersonPicture } from './PersonPicture';
import { RoomSheet } from './RoomSheet';

/**
 * The height of a row in points. The row style and getItemLayout both use it: the row at index 10
 * is looked for at 560. A row of another height would make the list scroll to wrong places.
 */
const ROW = 56;

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * As they come from the room; participantsOf leaves out an internal recorder and puts the doctor
   * himself first.
   */
  peers: readonly Peer[];
  notice?: string;
};

export const ParticipantsSheet = ({ visible, onClose, peers, notice }: Props) => {
  const t = useText();
  // A closed sheet does no sorting or filtering, although this component is drawn again with each
  // change of the peers.
  const people = visible ? participantsOf(peers) : [];
  const title = withCount(t('VideoConference.participants'), people.length);
  return (
    <RoomSheet visible={visible} onClose={onClose} title={title} notice={notice}>
      <People people={people} />
    </RoomSheet>
  );
};

/**
 * Holds the search text apart from the sheet, so that typing draws the list again but not the
 * header.
 */
const People = ({ people }: { people: Peer[] }) => {
  // Kept just as typed, or a space between two words could never be entered; the filter trims its
  // own copy.
  const [text, setText] = useState('');
  const t = useText();
  return (
    <>
      <SearchField text={text} onChange={setText} style={styles.search} />
      <FlatList
        data={people.filter(({ name }) => isFoundIn(name, text.trim()))}
        keyExtractor={({ peerID }) => peerID}
        keyboardShouldPersistTaps="handled"
        getItemLayout={(_, index) => ({ index, length: ROW, offset: ROW * index })}
        initialNumToRender={10}
        maxToRenderPerBatch={5}
        windowSize={5}
        renderItem={({ item }) => <Row peer={item} />}
        ListEmptyComponent={<Text style={styles.empty}>{t('common.emptyList')}</Text>}
      />
    </>
  );
};

/**
 * Because of memo, a row is drawn again when its peer is another object. A raised hand shows up
 * here only if the change comes with a new Peer, not with an old one altered in place.
 */
const Row = memo(({ peer }: { peer: Peer }) => {
  const t = useText();
  return (
    <View role="listitem" style={styles.row}>
      <View>
        <PersonPicture peer={peer} size={40} />
        {aboutOf(peer).isHandRaised ? (
          <Image
            source={Images.RAISEHAND}
            aria-label={t('LiveStream.handsUp')}
            resizeMode="contain"
            style={styles.hand}
          />
        ) : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={roomTexts.strong}>
          {peer.isLocal ? `${peer.name} (${t('common.you')})` : peer.name}
        </Text>
        <Text numberOfLines={1} style={roomTexts.quiet}>
          {t(roleText(peer.role.name))}
        </Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  search: { backgroundColor: Colors.white, marginBottom: 8, marginHorizontal: 16 },
  empty: { ...roomTexts.quiet, padding: 24, textAlign: 'center' },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    height: ROW,
    paddingHorizontal: 16,
  },
  hand: { bottom: -4, height: 20, position: 'absolute', right: -6, width: 20 },
  texts: { flex: 1 },
});
