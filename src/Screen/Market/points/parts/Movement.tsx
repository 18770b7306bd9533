/*
 * Draws one row of the points history: a title beside a signed amount, then the time, then either
 * the order or the person behind the change. The movement's numeric `type` picks an entry of
 * `kinds`, and that entry decides the title, the sign, the colour and which last line appears. The
 * row loads nothing itself; all it shows comes from the `movement` prop and the translations.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { EcomPointTransaction } from '../../../../api/records/market';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { numberWithCommas } from '../../../../utils/counts';
import { localTime } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { kinds } from '../records';

/** Points that came or went; nothing for a kind that the app doesn't know. */
export const Movement = ({ movement }: { movement: EcomPointTransaction }) => {
  const t = useText();
  const kind = kinds[movement.type];
  // Type 3, for example, has no entry in `kinds`. Without this return, reading `kind.title` below
  // would throw and take the list down with it.
  if (!kind) return null;
  // The sign is put before `point_use` as text: for type 2, a `point_use` of 50 reads "-50". A
  // missing one counts as 0.
  const { point_use, txn_date, order_code, create_by_user } = movement;
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <Text style={[textStyles.strong, styles.title]}>{t(kind.title)}</Text>
        <Text style={[textStyles.strong, styles.points, kind.sign === '-' && styles.spent]}>
          {kind.sign}
          {numberWithCommas(point_use ?? 0)}
        </Text>
      </View>
      <Text style={styles.text}>
        {t('Market.credit.at')} {localTime(txn_date).format(TIME_AND_DAY)}
      </Text>
      <Text style={styles.text}>
        {kind.hasOrder ? (
          order_code && `${t('Market.order.order')} #${order_code}`
        ) : (
          <>
            {t('Market.credit.by')} <Text style={styles.person}>{create_by_user?.name}</Text>
          </>
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  head: { flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  title: { flex: 1 },
  points: { color: Colors.success_50 },
  spent: { color: Colors.red_545 },
  text: { ...textStyles.quiet, lineHeight: normalize(20) },
  person: { color: Colors.blue_5 },
});
