/*
 * Shows the doctor's picture and name over three counters, on a background picture. Name and
 * picture come from the session and are there at once; the figures follow with the statistic.
 * Until then the counters show a dash but can already be pressed. The memo compares the statistic
 * and the doctor by identity, so a redraw of the home with the same two objects leaves the card
 * alone.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { HomeStatistic, TwoCounts } from '../../../api/records/workspaces';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Avatar } from '../../../Components/pictures/Avatar';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { useDoctor } from '../../../session/useDoctor';
import { shortCount } from '../../../utils/counts';
import { trendOf } from '../records';

type CounterProps = {
  tx: TextKey;
  /**
   * May be missing even when the statistic has come, and then counts as 0. That is why isPending
   * is passed apart from it: a dash means not known, a 0 means none.
   */
  counts?: Partial<TwoCounts>;
  /** Nobody knows the figure yet. */
  isPending: boolean;
  onPress: () => void;
};

/**
 * Looked up by the result of trendOf: 1 is up, 0 level and -1 down. The brackets are needed
 * because a bare -1 can't be a property name. Another value would leave the image without a
 * source, and the cast below hides that from the type check.
 */
const arrows = {
  1: Images.ARROW_UP_WORKSPACE,
  0: Images.ARROW_MID_WORKSPACE,
  [-1]: Images.ARROW_DOWN_WORKSPACE,
};

const Counter = ({ tx, counts, isPending, onPress }: CounterProps) => {
  const t = useText();
  return (
    <Touchable onPress={onPress} style={styles.counter}>
      <View style={styles.figure}>
        <Text style={whiteTexts.huge}>{isPending ? '–' : shortCount(counts?.allTime ?? 0)}</Text>
        {isPending ? null : (
          <Image source={arrows[trendOf(counts) as keyof typeof arrows]} style={styles.arrow} />
        )}
      </View>
      <Text numberOfLines={1} style={whiteTexts.quiet}>
        {t(tx)}
      </Text>
    </Touchable>
  );
};

type Props = { statistic?: Partial<HomeStatistic>; doctor: ReturnType<typeof useDoctor> };

/** Whom the day belongs to, and what he looks after. */
export const HomeStatisticCard = memo(({ statistic, doctor }: Props) => {
  const { navigate } = useOwnScreen();
  // Hangs on the data and not on a loading flag, so the dashes also stay after a load that failed
  // with nothing to show.
  const isPending = !statistic;
  return (
    <View style={styles.card}>
      <Image source={Images.USER_INFO_CARD_WORKSPACE} style={styles.picture} />
      <View style={styles.doctor}>
        <Avatar path={doctor.user.avatar} fallback={Images.DOCTORDEFAULT} size={36} />
        <Text numberOfLines={1} style={styles.name}>
          {doctor.name}
        </Text>
      </View>
      <View style={styles.counters}>
        <Counter
          tx="WorkspaceScreen.patient"
          counts={statistic?.patientCount}
          isPending={isPending}
          onPress={() => navigate('PatientAddScreen')}
        />
        <Counter
          tx="WorkspaceScreen.careplan"
          counts={statistic?.healthProfileCount}
          isPending={isPending}
          onPress={() => navigate('CareplanHomeStack')}
        />
        <Counter
          tx="WorkspaceScreen.connection"
          counts={statistic?.interactionCount}
          isPending={isPending}
          onPress={() => navigate('ListTopic')}
        />
      </View>
    </View>
  );
});

/**
 * The picture is taken out of the layout and stretched over the card. It is the first child, so
 * the doctor and the counters are drawn on top of it; the hidden overflow cuts it to the round
 * corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 24, gap: 16, marginHorizontal: 24, overflow: 'hidden', padding: 16 },
  picture: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  doctor: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  name: { ...whiteTexts.heading, flex: 1 },
  counters: { flexDirection: 'row' },
  counter: { alignItems: 'center', flex: 1, gap: 2, justifyContent: 'center', minHeight: 64 },
  figure: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  arrow: { height: 16, width: 16 },
});
