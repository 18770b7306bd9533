/*
 * Shows the records that match a keyword, a span of days and the chosen consulting rooms, with one
 * bottom sheet for the days and one for the rooms. The keyword, the days and the open sheet are
 * state of this screen, whereas the rooms live in useChosenRooms, which VisitsScreen reads too.
 * Keyword and span go to useResults as arguments; the rooms don't, although the request depends on
 * them. Pressing a row opens that patient's visits.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { HealthRecord } from '../../../api/records/medicalRecords';
import { Card } from '../../../Components/frame/Card';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { useTimePassing } from '../../../utils/useTimePassing';
import { CHOOSE_ROOMS, ConsultingRoomFilterSheet } from './parts/ConsultingRoomFilterSheet';
import { VisitDateFilterSheet } from './parts/VisitDateFilterSheet';
import { useResults, useRoomsToFilter } from './queries';
import { contactOf, daysText, type Span, today } from './records';
import { useChosenRooms } from './useChosenRooms';

/** The clinic's patients of today, or of other days, and what their visits have brought. */
export default function ResultsScreen() {
  const [keyword, setKeyword] = useState('');
  // Undefined until days are saved, and partial afterwards: an end that wasn't picked is left out
  // and goes on following today.
  const [chosenSpan, setSpan] = useState<Partial<Span>>();
  // The screen may still be open on the next morning.
  useTimePassing('minute');
  // The order matters, as the later spread wins. With only from saved as 5 March, the span on the
  // 6th runs from the 5th to the 6th. A key that is present but undefined would wipe out today's
  // value, so an unpicked end must be absent.
  const span = { ...today(), ...chosenSpan };
  // One state for both sheets, so that they can't be open together.
  const [open, setOpen] = useState<'rooms' | 'days'>();
  const results = useResults(keyword, span);
  // This refetch renews the rooms, not the results; the list below gets it as its onRefresh.
  const { data: rooms = [], isLoading, refetch } = useRoomsToFilter();
  // Empty until the stored rooms have been read. While the clinic's rooms are unknown, each chosen
  // one counts as closed below; the bar can't be pressed during loading, and if loading fails, the
  // choice can still be undone.
  const { rooms: chosen = [], toggle } = useChosenRooms();
  // Those that the clinic has closed can still be taken out of the choice.
  const closed = chosen.filter(({ id }) => !rooms.some((room) => room.id === id));
  const close = () => setOpen(undefined);

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        showFilter
        title="Kết quả khám bệnh"
        subTitle={daysText(span)}
        fontSizeTitle={20}
        searchPlaceHolder="Nhập tên bệnh nhân, SĐT"
        onTextChange={setKeyword}
        openFilter={() => setOpen('days')}
      />
      {/* Also above an empty list, which may be empty because of the rooms. */}
      {isLoading || rooms.length > 0 || chosen.length > 0 ? (
        <RoomBar
          names={chosen.map(({ name }) => name)}
          onPress={isLoading ? undefined : () => setOpen('rooms')}
        />
      ) : null}
      <View style={styles.body}>
        <PagedList
          pages={results}
          onRefresh={refetch}
          emptyLabel="Không có dữ liệu sổ khám"
          renderRow={(record) => <HealthRecordResultItem item={record} />}
          contentStyle={styles.list}
        />
      </View>
      <ConsultingRoomFilterSheet
        rooms={[...rooms, ...closed]}
        chosen={chosen}
        visible={open === 'rooms'}
        onToggle={toggle}
        onClose={close}
      />
      <VisitDateFilterSheet
        span={span}
        visible={open === 'days'}
        onSave={(changed) => {
          // Replaces the earlier choice instead of merging with it, so an end missing from changed
          // falls back to today.
          setSpan(changed);
          close();
        }}
        onClose={close}
      />
    </ScreenFrame>
  );
}

/**
 * Without onPress the row is disabled, which is how the screen keeps the sheet shut while the
 * rooms load. Joining no names gives an empty text, so the invitation to choose takes its place.
 */
const RoomBar = ({ names, onPress }: { names: string[]; onPress?: () => void }) => (
  <PressableRow disabled={!onPress} onPress={onPress} style={styles.rooms}>
    <Text style={[textStyles.text, styles.names, names.length > 0 && styles.chosen]}>
      {names.join(', ') || CHOOSE_ROOMS}
    </Text>
    <Image source={Images.ARROW_RIGHT_BLACK} style={styles.arrow} />
  </PressableRow>
);

/**
 * The type 'all_skb' tells VisitsScreen that it was opened from here: it then takes the patient's
 * name as title and hands the chosen rooms to its picker.
 */
const HealthRecordResultItem = ({ item }: { item: HealthRecord }) => {
  const { navigate } = useOwnScreen();
  // Either of born and phone may be missing. The filter drops it before joining, so a lone phone
  // number gets no comma.
  const { name, born, phone } = contactOf(item);
  return (
    <Card
      onPress={() => navigate('DetailHealthRecord', { item: { item }, type: 'all_skb' })}
      style={styles.item}
    >
      <Text numberOfLines={2} style={textStyles.heading}>
        {name}
      </Text>
      <Text numberOfLines={2} style={textStyles.text}>
        {[born && `Ngày sinh:  ${born}`, phone].filter(Boolean).join(', ')}
      </Text>
    </Card>
  );
};

const styles = StyleSheet.create({
  rooms: { backgroundColor: Colors.primary_50 },
  names: { flex: 1 },
  chosen: { color: Colors.blue_primary, fontWeight: 'bold' },
  arrow: { height: 16, resizeMode: 'contain', width: 16 },
  body: { backgroundColor: Colors.gray_100, flex: 1 },
  list: { padding: 16 },
  item: { gap: 6, marginBottom: 12 },
});
