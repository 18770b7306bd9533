/*
 * Shows the voucher scanner and, over it, the finding that waits for an answer; meanwhile the busy
 * state is held back.
 */
import { ScanScreen } from '../../../Components/qrScanner/ScanScreen';
import { VoucherResultModal } from './parts/VoucherResultModal';
import { useVoucherScan } from './useVoucherScan';

export default function ScanQRVoucher() {
  const { onCameraRead, isBusy, question } = useVoucherScan();
  return (
    <ScanScreen onRead={onCameraRead} isBusy={isBusy && !question}>
      {question ? <VoucherResultModal {...question} /> : null}
    </ScanScreen>
  );
}
