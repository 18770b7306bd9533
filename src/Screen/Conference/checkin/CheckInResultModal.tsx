/*
 * Tells the staff what a scan has led to. The finding's `state` decides everything: `lookOf` picks
 * the icon and the button's label, `titleOf` the title, and `Details` the text below. The modal
 * changes nothing itself; the button and the frame's own closing both call `onClose`, and the
 * caller decides what follows.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { ScanResult } from '../../../Components/qrScanner/ScanResult';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { FontPicker } from '../../../utils/FontPicker';
import { serverClock } from '../../../utils/serverClock';
import { DAY } from '../../../utils/timeFormats';
import { CHECK_IN, type Finding, type Mode, titleOf } from './findings';

/**
 * Stands alone for an invalid code and closes the text of a refused one.
 */
const HELP = 'Mời đại biểu ra quầy hỗ trợ';

/**
 * The labels differ, but the button does the same in all three cases. Even the one of
 * `serverError` just closes the modal, after which the code has to be scanned again.
 */
const looks = {
  success: { icon: Images.successIcon, button: 'Xác nhận' },
  serverError: { icon: Images.warningIcon, button: 'Thử lại' },
  failure: { icon: Images.cancelIcon, button: 'Đóng' },
};

/**
 * `refused` and `invalid` share the failure look. The entries are returned as they are, not
 * copied, because the title's colour depends on comparing the result with `looks.success`.
 */
const lookOf = ({ state }: Finding) => {
  if (state === 'arrived' || state === 'left') return looks.success;
  return state === 'serverError' ? looks.serverError : looks.failure;
};

type Props = { finding: Finding; mode: Mode; onClose: () => void };

/** What has become of a scanned code */
export const CheckInResultModal = ({ finding, mode, onClose }: Props) => {
  const title = titleOf(finding, mode);
  const look = lookOf(finding);
  return (
    <ScanResult title={title} onClose={onClose}>
      <View style={styles.head}>
        <Image source={look.icon} resizeMode="contain" style={styles.icon} />
        <Text style={[styles.title, look === looks.success && styles.green]}>{title}</Text>
      </View>
      <Details finding={finding} mode={mode} />
      <PrimaryButton text={look.button} onPress={onClose} customStyle={styles.button} />
    </ScanResult>
  );
};

/**
 * The switch on `state` narrows the finding, so `time`, `start`, `end` and `total` can be read
 * just where they exist.
 */
const Details = ({ finding, mode }: Omit<Props, 'onClose'>) => {
  switch (finding.state) {
    case 'arrived':
      return (
        <Text style={styles.text}>
          {`Đã ghi nhận check-in\n${finding.who}\nThời gian check-in: `}
          <Text style={[styles.strong, styles.green]}>{finding.time}</Text>
        </Text>
      );
    case 'left':
      return (
        <>
          <Text style={styles.text}>
            {'Xác nhận checkout thành công cho\n'}
            <Text style={[styles.strong, styles.green]}>{finding.who}</Text>
          </Text>
          <Times {...finding} />
        </>
      );
    case 'serverError':
      return (
        <Text style={styles.text}>
          Vui lòng chọn <Text style={styles.strong}>“Thử lại”</Text> và quét lại mã QR
        </Text>
      );
    // Parts that don't apply are dropped before joining, so no blank lines remain. A refused
    // check-in of "Đức - ZV0508" gives three lines: the refusal, the attendee and the call for
    // help. A refused check-out without a name gives the last one alone.
    case 'refused':
      return (
        <Text style={styles.text}>
          {[mode === CHECK_IN && 'Không thể check-in', finding.who, HELP]
            .filter(Boolean)
            .join('\n')}
        </Text>
      );
    // Reached by `invalid`. An attendee may be known here too, when the ticket was found but not
    // accepted, yet the text does not name them.
    default:
      return <Text style={styles.text}>{HELP}</Text>;
  }
};

/**
 * A departure may have no known arrival. Then the start is replaced by a red note and there may be
 * no total, while the end is always given. The date is today's by the server clock, not part of
 * the finding.
 */
const Times = ({ start, end, total }: { start?: string; end: string; total?: string }) => (
  <View>
    <Text style={[styles.text, styles.strong]}>
      {localTime(serverClock.now()).format(`[Ngày] ${DAY}`)}
    </Text>
    <Text style={styles.text}>
      {'Thời gian check-in: '}
      <Text style={start ? styles.strong : styles.red}>{start ?? 'Không có dữ liệu'}</Text>
    </Text>
    <Text style={styles.text}>
      {'Thời gian check-out: '}
      <Text style={styles.strong}>{end}</Text>
    </Text>
    {total ? (
      <Text style={styles.text}>
        {'Tổng thời gian tham dự: '}
        <Text style={styles.strong}>{total}</Text>
      </Text>
    ) : null}
  </View>
);

/**
 * Titles are red unless `green` is laid over them, so a state without a look of success needs no
 * style of its own.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'center' },
  icon: { height: 30, width: 30 },
  title: { ...textStyles.title, color: Colors.red_620 },
  green: { color: Colors.green_570 },
  red: { color: Colors.red_620 },
  text: { ...textStyles.text, textAlign: 'center' },
  strong: { fontFamily: FontPicker.bold },
  button: { marginTop: 8 },
});
