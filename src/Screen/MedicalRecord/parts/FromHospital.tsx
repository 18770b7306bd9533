import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Loaded } from '../../../Components/lists/Loaded';
import { NotRefreshed } from '../../../Components/lists/NotRefreshed';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import type { HospitalAnswer } from '../useHospitalQuery';

/**
 * The hospital's system may take its time: what was known before doesn't look like the newest. The
 * line keeps its height whatever it says, so that nothing below it moves under a finger.
 */
export const HospitalState = ({ query }: { query: HospitalAnswer<unknown> }) => {
  const t = useText();
  const { error, isFetching, refetch, isLinked, isRefused } = query;
  if (error)
    return (
      <View style={styles.place}>
        <NotRefreshed hasPlace isFetching={isFetching} onReload={() => void refetch()} />
      </View>
    );
  if (!isLinked) return null;
  return (
    <View role="status" style={[styles.place, styles.row]}>
      {isFetching ? <ActivityIndicator size="small" color={Colors.blue_primary} /> : null}
      {isFetching || !isRefused ? (
        <Text style={textStyles.quiet}>
          {t(isFetching ? 'health_record.updating' : 'health_record.updated')}
        </Text>
      ) : null}
    </View>
  );
};

type Props<Data> = { query: HospitalAnswer<Data>; children: (data: Data) => ReactNode };

export const FromHospital = <Data,>({ query, children }: Props<Data>) =>
  query.data === undefined ? (
    <Loaded isPart query={query}>
      {children}
    </Loaded>
  ) : (
    <>
      <HospitalState query={query} />
      {children(query.data)}
    </>
  );

const styles = StyleSheet.create({
  // As high as what stands here when the hospital doesn't answer
  place: { marginVertical: -8, minHeight: 52 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
});
