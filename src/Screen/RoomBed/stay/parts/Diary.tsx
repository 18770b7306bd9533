/*
 * Splits the entries with `diaryOf` and shows the first group, that of this stay, openly. The
 * remaining groups belong to earlier beds and are rendered once the history is unfolded, each on
 * its own card.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ReservationNote } from '../../../../api/records/beds';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Card } from '../../../../Components/frame/Card';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { SectionTitle } from '../../parts/SectionTitle';
import { diaryOf } from '../records';
import { ActivityLogItem } from './ActivityLogItem';

type Props = { entries: ReservationNote[]; stayId: number };

/** What happened in this bed, and behind a tap what happened in those before it. */
export const Diary = ({ entries, stayId }: Props) => {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  // For stay 30, entries of the stays 30, 30, 18 give two entries in `own` and one group in
  // `earlier`. Without entries `own` is empty, and neither title appears.
  const [own = [], ...earlier] = diaryOf(entries, stayId);

  return (
    <>
      {own.length ? (
        <>
          <SectionTitle text={t('RoomBedScreen.activityDiary')} />
          <Entries entries={own} />
        </>
      ) : null}
      {earlier.length ? (
        <>
          <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.history}>
            <SectionTitle text={t('RoomBedScreen.history')} />
            <Image
              source={Images.RIGHT_B}
              resizeMode="contain"
              style={[styles.arrow, isOpen && styles.turned]}
            />
          </Touchable>
          {isOpen ? (
            <View style={styles.stays}>
              {earlier.map((stay) => (
                <Entries key={stay[0]?.ID} entries={stay} />
              ))}
            </View>
          ) : null}
        </>
      ) : null}
    </>
  );
};

/**
 * One card per stay, with the entries in the order they come, newest at the top; the line that
 * `ActivityLogItem` draws downwards depends on that order.
 */
const Entries = ({ entries }: { entries: ReservationNote[] }) => (
  <Card>
    {entries.map((entry) => (
      <ActivityLogItem key={entry.ID} note={entry} />
    ))}
  </Card>
);

/**
 * The minimum height keeps the whole history row easy to tap, as it is the one control of the
 * diary.
 */
const styles = StyleSheet.create({
  history: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 44,
  },
  arrow: { height: 24, marginTop: 8, width: 24 },
  turned: { transform: [{ rotate: '90deg' }] },
  stays: { gap: 12 },
});
