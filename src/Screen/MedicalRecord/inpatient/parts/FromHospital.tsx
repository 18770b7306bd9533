/*
 * Shows a query's data through Loaded, with a line above them while they are being fetched again.
 * That line needs both a running request and earlier data: on the first load there are none yet,
 * and Loaded alone stands for the query.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';

type Props<Data> = { query: Loading<Data>; children: (data: Data) => ReactNode };

/** The hospital's system may take its time: what was known before doesn't look like the newest. */
export const FromHospital = <Data,>({ query, children }: Props<Data>) => (
  <>
    {query.isFetching && query.data !== undefined ? (
      <View role="status" style={styles.row}>
        <ActivityIndicator size="small" color={Colors.blue_primary} />
        <Text style={textStyles.quiet}>Đang cập nhật từ bệnh viện…</Text>
      </View>
    ) : null}
    <Loaded isPart query={query}>
      {children}
    </Loaded>
  </>
);

const styles = StyleSheet.create({ row: { alignItems: 'center', flexDirection: 'row', gap: 8 } });
