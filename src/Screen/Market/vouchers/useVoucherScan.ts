/*
 * Carries a scanned code from lookup to redemption. The reader's callback finds the voucher,
 * judges it by the server's clock, puts the finding into `question` and waits until the screen
 * calls `answer`. Only 'use' leads on to the request; if that fails, the voucher is looked up
 * again to tell the doctor what became of it.
 */
import { useState } from 'react';
import { mayHaveArrived } from '../../../api/lostAnswers';
import type { Voucher } from '../../../api/records/vouchers';
import { useCodeReader } from '../../../Components/qrScanner/useCodeReader';
import type { TextKey } from '../../../i18n/textKey';
import { serverClock } from '../../../utils/serverClock';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { redeemVoucher, useVoucherLookup } from './queries';
import { dayText, findingOf, type VoucherFinding } from './records';

/** What the doctor does with a finding */
export type Choice = 'use' | 'again' | 'close';

type Question = { finding: VoucherFinding; answer: (choice: Choice) => void };

/** Looks up scanned vouchers, shows them and redeems them. */
export const useVoucherScan = () => {
  const find = useVoucherLookup();
  const [question, setQuestion] = useState<Question>();

  const askAgain = (reason: TextKey) => {
    // `reader` is declared further down, which works because this runs only after a scan.
    reader.forget();
    showAlert(reason);
  };
  const succeed = () => tell('Sử dụng voucher thành công!');

  const ask = (finding: VoucherFinding) =>
    new Promise<Choice>((resolve) => {
      // Clears the question and lets the waiting callback go on.
      const answer = (choice: Choice) => {
        setQuestion(undefined);
        resolve(choice);
      };
      setQuestion({ finding, answer });
    });

  /**
   * Says why a valid voucher couldn't be redeemed. If it is used now, that may have been this very
   * request, or somebody else.
   */
  const explain = async (code: string, failure: unknown) => {
    const found = await find(code).catch(() => undefined);
    // An unknown code and a failed second lookup both end here.
    if (!found) return askAgain('VoucherList.redeemUnclear');
    // Must precede the next check, which would blame an earlier use although this request may have
    // done it.
    if (found.is_redeemed === 1 && mayHaveArrived(failure))
      return showAlert('VoucherList.redeemedMaybe');
    if (found.is_redeemed === 1) return tell('Voucher đã được sử dụng trước đó!');
    // Judged anew, as the campaign may have ended since the scan.
    if (findingOf(found, serverClock.now()).state === 'isExpired')
      return tell(`Chương trình đã hết hạn ngày ${dayText(found.campaign.end_date)}`);
    askAgain('VoucherList.redeemFailed');
  };

  const redeem = ({ id }: Voucher, code: string) =>
    redeemVoucher(id).then(succeed, (failure) => explain(code, failure));

  const reader = useCodeReader(async (text) => {
    // A code scanned as "A1" with its quotes is looked up as A1.
    const code = text.replaceAll('"', '');
    const voucher = await find(code);
    const finding = findingOf(voucher, serverClock.now());
    const choice = await ask(finding);
    if (choice === 'again') reader.forget();
    if (choice === 'use' && finding.voucher) await redeem(finding.voucher, code);
  });

  return { ...reader, question };
};
