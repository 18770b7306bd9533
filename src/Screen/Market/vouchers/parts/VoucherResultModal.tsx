/*
 * Shows what a scanned code turned out to be and passes the doctor's decision back through
 * `answer`. The finding's `state` picks the title, its colour, the wording of the first button and
 * which dates are told. Nothing is redeemed here: the hook that supplied the finding waits for the
 * answer and acts on it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DebouncedTouchable } from '../../../../Components/buttons/DebouncedTouchable';
import { ScanResult } from '../../../../Components/qrScanner/ScanResult';
import { textStyles } from '../../../../Components/texts/textStyles';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { dayText, type VoucherFinding, valueText } from '../records';
import type { Choice } from '../useVoucherScan';

type Props = { finding: VoucherFinding; answer: (choice: Choice) => void };

/**
 * Keyed by the finding's states, so a state added to `VoucherFinding` doesn't compile until it has
 * a title here.
 */
const titles: Record<VoucherFinding['state'], string> = {
  success: 'Voucher hợp lệ',
  isEarly: 'Voucher chưa sẵn sàng',
  isUse: 'Voucher đã sử dụng',
  notFound: 'Voucher không tồn tại',
  isExpired: 'Voucher không hợp lệ',
};

/** What was found for a scanned code */
export const VoucherResultModal = ({ finding, answer }: Props) => {
  // Only a valid voucher can be answered with 'use'. For the other states the same button answers
  // 'again', while closing and cancelling both answer 'close'.
  const isValid = finding.state === 'success';
  const title = titles[finding.state];
  return (
    <ScanResult title={title} onClose={() => answer('close')}>
      <Text style={[styles.title, isValid && styles.valid]}>{title}</Text>
      <Details finding={finding} />
      <View style={styles.buttons}>
        <DebouncedTouchable
          onPress={() => answer(isValid ? 'use' : 'again')}
          style={[styles.button, styles.go]}
        >
          <Text style={whiteTexts.link}>{isValid ? 'Sử dụng' : 'Quét lại'}</Text>
        </DebouncedTouchable>
        <DebouncedTouchable onPress={() => answer('close')} style={[styles.button, styles.cancel]}>
          <Text style={whiteTexts.link}>Huỷ</Text>
        </DebouncedTouchable>
      </View>
    </ScanResult>
  );
};

const Details = ({ finding: { state, voucher } }: Pick<Props, 'finding'>) => {
  // A finding of 'notFound' carries no voucher; title and buttons are then all there is.
  if (!voucher) return null;
  const { code, campaign, group } = voucher;
  // Empty for a voucher without a group and for a kind of value that `valueText` doesn't know. The
  // line with the value is then left out.
  const value = group ? valueText(group) : '';
  // A missing date becomes an empty text, which hides the expiry line of a campaign without an
  // end. The sentences for 'isEarly' and 'isExpired' need no such check: `findingOf` gives those
  // states only if the start or the end, respectively, is set.
  const [start, end] = [dayText(campaign.start_date), dayText(campaign.end_date)];
  return (
    <>
      <Text style={styles.text}>
        Mã voucher: <Text style={styles.strong}>{code}</Text>
      </Text>
      {campaign.name ? <Text style={styles.text}>{campaign.name}</Text> : null}
      {group?.name ? <Text style={styles.text}>{group.name}</Text> : null}
      {value ? (
        <Text style={styles.text}>
          Giá trị voucher: <Text style={[styles.strong, styles.red]}>{value}</Text>
        </Text>
      ) : null}
      {state === 'isEarly' ? (
        <Text style={[styles.text, styles.red]}>
          Chương trình khuyến mại sẽ bắt đầu vào ngày {start}
        </Text>
      ) : null}
      {end && (state === 'success' || state === 'isEarly') ? (
        <Text style={[styles.text, state === 'isEarly' && styles.red]}>Ngày hết hạn: {end}</Text>
      ) : null}
      {state === 'isExpired' ? (
        <Text style={[styles.text, styles.red]}>Chương trình khuyến mại đã hết hạn ngày {end}</Text>
      ) : null}
    </>
  );
};

/**
 * `valid` follows `title` in the style array, so its green replaces the red that the other states
 * keep.
 */
const styles = StyleSheet.create({
  title: { ...textStyles.large, color: Colors.red_620, textAlign: 'center' },
  valid: { color: Colors.green_490 },
  text: { ...textStyles.text, textAlign: 'center' },
  strong: { fontFamily: FontPicker.bold },
  red: { color: Colors.red_575 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  button: {
    alignItems: 'center',
    borderRadius: 10,
    flex: 1,
    justifyContent: 'center',
    minHeight: 48,
  },
  go: { backgroundColor: Colors.green_570 },
  cancel: { backgroundColor: Colors.red_620 },
});
