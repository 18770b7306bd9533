/*
 * Joins the members of a room with today's check-in records and lists them under four tabs.
 * Members and check-ins are two separate queries: the first says who belongs to the room, the
 * second in what state each one is. The joined rows feed both the counts in the tab titles and the
 * list, so the two agree. Check-ins are fetched again whenever the sheet opens or the list is
 * pulled down; members are not.
 */
import { useEffect, useState } from 'react';
import { FlatList, RefreshControl, StyleSheet, Text, View } from 'react-native';
import type { MdtMember } from '../../../../api/records/mdtRooms';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { ScrollTabs } from '../../../../Components/headers/ScrollTabs';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { withAnyCount } from '../../../../utils/counts';
import { MemberRow } from '../../parts/MemberRow';
import { ABSENT, AWAITED, attendances, ON_SITE, ONLINE, roleNames } from '../../records';
import type { Attendance } from '../withThoseInside';

type Props = {
  visible: boolean;
  onClose: () => void;
  members: Loading<MdtMember[]>;
  checkins: Loading<Attendance[]>;
};

/**
 * The first tab takes in the four states, and each state is in exactly one of the other tabs. A
 * new state has to be added to the first tab and to one other, or its members vanish from the
 * list.
 */
const tabs: { tx: TextKey; states: number[] }[] = [
  { tx: 'DisciplinaryScreen.all', states: [AWAITED, ONLINE, ABSENT, ON_SITE] },
  { tx: 'DisciplinaryScreen.notCheckin', states: [AWAITED] },
  { tx: 'DisciplinaryScreen.checkedIn', states: [ONLINE, ON_SITE] },
  { tx: 'DisciplinaryScreen.notIn', states: [ABSENT] },
];

/** Who of the room's members has come to today's meeting, and why the others haven't */
export const MembersModal = ({ visible, onClose, members, checkins }: Props) => {
  const t = useText();
  // An index into tabs, which also serves as the id of each tab.
  const [current, setCurrent] = useState(0);
  // Taken out of the query so that the effect depends on the function alone. Depending on the
  // whole query could start a new fetch each time a result arrives.
  const { refetch } = checkins;
  useEffect(() => {
    // The sheet stays mounted while hidden, so opening it is what asks for fresh check-ins.
    if (visible) void refetch();
  }, [visible, refetch]);

  const rows = members.data?.map((member) => {
    // A member without a record counts as AWAITED. While the check-ins are still loading that
    // holds for everybody, so the rows mean nothing until checkins.data is there.
    const record = checkins.data?.find(({ doctor_id }) => doctor_id === member.doctor_id);
    return { member, state: record?.status ?? AWAITED, reason: record?.reason_not_attend };
  });
  // Gives an empty list, not undefined, before the members are loaded.
  const rowsOf = ({ states }: (typeof tabs)[number]) =>
    rows?.filter(({ state }) => states.includes(state)) ?? [];
  // Passes no count until the check-ins are there, since each member would be counted as awaited.
  // With five members, of whom one is ONLINE, one ON_SITE, one ABSENT and two have no record, the
  // tabs count 5, 2, 2 and 1.
  const titleOf = (tab: (typeof tabs)[number]) =>
    withAnyCount(t(tab.tx), checkins.data && rowsOf(tab).length);

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      label={t('common.participant')}
      ownScroll
      style={styles.sheet}
    >
      <ScrollTabs
        tabs={tabs.map((tab, id) => ({ id, title: titleOf(tab) }))}
        current={current}
        onChange={setCurrent}
      />
      <Loaded isPart query={members}>
        {() => (
          <Loaded isPart query={checkins}>
            {() => (
              <FlatList
                data={rowsOf(tabs[current] ?? { tx: 'common.all', states: [] })}
                keyExtractor={({ member }) => String(member.id)}
                refreshControl={
                  <RefreshControl refreshing={false} onRefresh={() => void refetch()} />
                }
                contentContainerStyle={styles.list}
                renderItem={({ item: { member, state, reason } }) => (
                  <MemberRow member={member} note={roleNames[member.role]}>
                    <View style={styles.state}>
                      <TranslatedText
                        tx={attendances[state]?.label}
                        style={[textStyles.strong, { color: attendances[state]?.color }]}
                      />
                      {reason ? (
                        <Text numberOfLines={5} style={styles.reason}>
                          {reason}
                        </Text>
                      ) : null}
                    </View>
                  </MemberRow>
                )}
              />
            )}
          </Loaded>
        )}
      </Loaded>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { height: '70%' },
  list: { paddingHorizontal: 16 },
  state: { alignItems: 'flex-end', maxWidth: '40%' },
  reason: { ...textStyles.caption, textAlign: 'right' },
});
