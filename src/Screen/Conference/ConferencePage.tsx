/*
 * Shows one conference: its head, the doctor's own rooms and then the groups of rooms.
 * useConference brings everything in one query, and Loaded hands the data to the scrolling page,
 * where pulling down fetches it again. A separate query tells whether the doctor may check people
 * in, which adds the QR button. Searching shows SessionSearch and hides the page without
 * unmounting it, so scroll position and opened groups survive.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import type { Conference } from '../../api/records/conferences';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Loaded } from '../../Components/lists/Loaded';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { langStr } from '../../i18n/language';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { localTime } from '../../utils/dates';
import { DAY } from '../../utils/timeFormats';
import { translated } from '../../utils/translated';
import { EmptyConference } from './parts/EmptyConference';
import { RoomGroup } from './parts/RoomGroup';
import { SessionSearch } from './parts/SessionSearch';
import { useConference, useMayCheckIn } from './queries';
import type { ConferenceParams } from './routes';
import { IconLine } from './shared/IconLine';

/** In place of a `groupId`: the doctor's own rooms belong to various groups. */
const OWN_ROOMS = -1;

/** One conference: the doctor's own part in it, and all its rooms. */
export default function ConferencePage() {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The parameters are those of the route ConferenceList, the name under which ConferenceTab opens
  // a conference.
  const { conferenceId } = useRoute<RouteProp<ConferenceParams, 'ConferenceList'>>().params;
  const query = useConference(conferenceId);
  const mayCheckIn = useMayCheckIn(conferenceId);
  const [isSearching, setSearching] = useState(false);
  // False while the data is still loading, so the header starts without buttons. A single own room
  // or a single group is enough: 0 + 1 > 0.
  const hasRooms = !!query.data && query.data.ownRooms.length + query.data.groups.length > 0;

  // The header receives this whole group or nothing, depending on hasRooms. The QR button
  // therefore needs both: rooms and the permission to check in.
  const buttons = (
    <View style={styles.buttons}>
      {mayCheckIn ? (
        <IconButton
          icon={Images.QR_CODE}
          label={t('common.scanqr')}
          onPress={() => navigate('ScanQRConference', { conferenceID: conferenceId })}
        />
      ) : null}
      <IconButton
        icon={Images.GRAY_SEARCH}
        label={t('common.search')}
        onPress={() => setSearching(true)}
      />
      <IconButton
        icon={Images.USERS_TWO}
        label={t('Conference.participationList')}
        onPress={() => navigate('ConferenceMembers', { conferenceId })}
      />
    </View>
  );

  // One group at most starts open. With own rooms it is theirs, and the first of the others stays
  // closed; without own rooms it is the group at index 0. If part of the data is missing, a small
  // Loaded shows the state of that part. It gets the refetch of the whole query, because the part
  // has none of its own to offer here, and its children draw nothing. The message about no rooms
  // waits until nothing is missing, since groups that didn't arrive don't prove that there are
  // none.
  return (
    <ScreenFrame>
      {isSearching ? (
        <SessionSearch conferenceId={conferenceId} onClose={() => setSearching(false)} />
      ) : null}
      {/* Only hidden during a search, so that it stays as the doctor left it. */}
      <View style={isSearching ? styles.hidden : styles.conference}>
        <HeaderCustom
          showBack
          title={t('CustomTabbar.conference')}
          RightComponents={hasRooms ? buttons : null}
        />
        <Loaded query={query}>
          {({ conference, ownRooms, groups, missing }) => (
            <ScrollView
              refreshControl={
                <RefreshControl refreshing={false} onRefresh={() => void query.refetch()} />
              }
              contentContainerStyle={styles.page}
            >
              {conference ? <Head conference={conference} /> : null}
              {ownRooms.length ? (
                <RoomGroup
                  isOpenAtFirst
                  title={t('Conference.yourSchedule')}
                  rooms={ownRooms}
                  groupId={OWN_ROOMS}
                />
              ) : null}
              {groups.map(({ id, title, multilang, rooms }, index) => (
                <RoomGroup
                  key={id}
                  isOpenAtFirst={index === 0 && !ownRooms.length}
                  title={translated(multilang, 'title', title)}
                  rooms={rooms}
                  groupId={id}
                  conferenceID={conferenceId}
                />
              ))}
              {missing ? (
                <Loaded<unknown> isPart query={{ ...missing, refetch: query.refetch }}>
                  {() => null}
                </Loaded>
              ) : null}
              {groups.length || missing ? null : <EmptyConference tx="Conference.noRooms" />}
            </ScrollView>
          )}
        </Loaded>
      </View>
    </ScreenFrame>
  );
}

/**
 * Stands inside the scrolling page and so moves away with the rooms.
 */
const Head = ({ conference }: { conference: Conference }) => {
  // The heading is looked up by language: with "en" it reads topic_en, then topic_vi, and at last
  // the name. An empty topic counts as missing because of the ||. The location is optional and
  // leaves no empty line.
  const { name, start_date, location } = conference;
  return (
    <View style={styles.head}>
      <TranslatedText
        role="heading"
        text={conference[`topic_${langStr()}`] || conference.topic_vi || name}
        style={textStyles.large}
      />
      <IconLine icon="CALENDAR_5" text={localTime(start_date).format(DAY)} />
      {location ? <IconLine icon="location_point" text={location} /> : null}
    </View>
  );
};

/**
 * Exactly one of conference and hidden applies at a time. With display 'none' the page takes no
 * room, which leaves the screen to the search.
 */
const styles = StyleSheet.create({
  conference: { flex: 1 },
  hidden: { display: 'none' },
  buttons: { flexDirection: 'row', gap: 12 },
  page: { padding: 16, paddingBottom: 40 },
  head: { gap: 8, paddingBottom: 12 },
});
