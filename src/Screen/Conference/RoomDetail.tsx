/*
 * Loads the room named by the route's `circle_id` and lays it out as one scrolling page. `Loaded`
 * stands between the query and the content: it hands over the room once there is one, or shows
 * `EmptyList`. Pulling the page down reloads the room under the same id, and the new data comes
 * back through the same query.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { Description } from '../../Components/frame/Description';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { Loaded } from '../../Components/lists/Loaded';
import { Avatar } from '../../Components/pictures/Avatar';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { translated } from '../../utils/translated';
import { RecordingPreview } from './parts/RecordingPreview';
import { RoomButtons } from './parts/RoomButtons';
import { RoomMembers } from './parts/RoomMembers';
import { RoomSessions } from './parts/RoomSessions';
import { reloadRoom, useConferenceRoom } from './queries';
import { recordingOf } from './records';
import type { ConferenceParams } from './routes';

/** One room of a conference, and the way into it. */
export default function RoomDetail() {
  const t = useText();
  const { params } = useRoute<RouteProp<ConferenceParams, 'ConferenceDetail'>>();
  // `circle_id` picks the room for both the query and the reload. `isMember` decides whether the
  // buttons are drawn, so a route opened without it shows the room but no way in. `conferenceID`
  // is merely passed on to those buttons.
  const { circle_id, isMember, conferenceID } = params;

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Conference.roomInformation')} />
      <Loaded query={useConferenceRoom(circle_id)} empty={<EmptyList />}>
        {(room) => {
          const { circle_language: texts, logo } = room;
          // Worked out before the markup, so that an empty description leaves out its whole block,
          // icon included.
          const description = translated(texts, 'description', room.description);
          // The same value decides whether there is a preview and serves as its address, so the
          // preview is not mounted without one.
          const recording = recordingOf(room);
          // `refreshing` stays false because the reload is not tracked here: the control's own
          // wheel does not wait for the request to end.
          return (
            <ScrollView
              refreshControl={
                <RefreshControl refreshing={false} onRefresh={() => void reloadRoom(circle_id)} />
              }
              contentContainerStyle={styles.page}
            >
              <View style={styles.head}>
                {logo ? <Avatar path={logo} fallback={Images.AVATAR} size={50} /> : null}
                <TranslatedText
                  role="heading"
                  text={translated(texts, 'name', room.name)}
                  style={styles.name}
                />
              </View>
              {description ? <Description icon="CHAT_DESCRIPTION" text={description} /> : null}
              {isMember ? <RoomButtons room={room} conferenceID={conferenceID} /> : null}
              {recording ? <RecordingPreview media={{ uri: recording }} /> : null}
              <RoomSessions room={room} />
              <RoomMembers room={room} />
            </ScrollView>
          );
        }}
      </Loaded>
    </ScreenFrame>
  );
}

/**
 * `flex: 1` gives the name the width left beside the picture, so a long one wraps instead of
 * running off the row.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 40 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  name: { ...textStyles.large, flex: 1 },
});
