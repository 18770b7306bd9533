/*
 * Turns a scanned text into a patient taken in, a doctor's page or a care plan. `follow` sorts the
 * text with `payloadOf` and waits for the matching action, so its promise ends when questions,
 * alerts and the success sheet are done with. After each request the actions look whether the
 * scanner is still in front: if not, doctors and plans are dropped, while news of a patient is
 * told late, under his masked identifier.
 */
import { useRef, useState } from 'react';
import type { PartnerPatientCode } from '../../api/records/patients';
import type { Id } from '../../api/records/values';
import { lateNews } from '../../Components/forms/lateNews';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { ask } from '../../utils/ask';
import { tell } from '../../utils/tell';
import type { ScanSuccessHandle } from './parts/ScanSuccessModal';
import {
  ASKED_FOR,
  findDoctor,
  GRANTED,
  NO_ACCESS,
  useHealthProfileAccess,
  useLinkPatient,
} from './queries';
import { maskZid, payloadOf, type ScannedPlan } from './records';

const say = (key: TextKey) => tell(translate(key));

const inform = (text: string) => ask('', text, [{ text: 'OK', style: 'cancel', value: undefined }]);
const wantsToJoin = () =>
  ask('Thông báo', 'Bạn có muốn tham gia với Hồ sơ sức khoẻ của bệnh nhân không?', [
    { text: 'Từ chối', value: false },
    { text: 'Tham gia', value: true },
  ]);

/** No answer came about this patient, who may have been taken in all the same. */
let unclear: Id | undefined;

/** Does what a scanned text asks for; ends when the doctor can scan the next one. */
export const useCodeActions = () => {
  const screen = useOwnScreen();
  const linkPatient = useLinkPatient();
  const access = useHealthProfileAccess();
  const successSheet = useRef<ScanSuccessHandle>(null);
  const [patient, setPatient] = useState<PartnerPatientCode>();

  const takeIn = async (scanned: PartnerPatientCode) => {
    // Has to be read before the next line overwrites `unclear`, or every scan would look like a
    // repeated one.
    const isRepeated = unclear === scanned.person_id;
    // Noted before the request, so that a failure which ends this function early leaves the id
    // behind for the next scan.
    unclear = scanned.person_id;
    // What comes late says whose code it was: the doctor may be looking at another patient.
    const late = lateNews({ matter: 'common.scanqr', name: `ZID ${maskZid(scanned.zid)}` }, screen);
    // Three results: true for taken in, false for a refused code, undefined when the request
    // failed after the doctor had left and he has been told. In front of him the failure goes on
    // to whoever called `follow`.
    const isLinked = await linkPatient(scanned).catch((failure) => {
      if (screen.isInFront()) throw failure;
      late.tellFailure(failure);
    });
    // `unclear` stays set here, since nobody knows what became of the request.
    if (isLinked === undefined) return;
    unclear = undefined;
    // After a lost answer a refusal may stem from the doctor's own first request, so the text says
    // so.
    const used = isRepeated ? translate('QrScanner.usedMaybe') : 'Mã của bạn đã được sử dụng ';
    if (!isLinked) return late.alert(used, () => inform(used));
    if (!screen.isInFront()) return late.tell(translate('QrScanner.takenIn'));
    // Set before the sheet opens, which reads the identifier and the voucher from it.
    setPatient(scanned);
    return successSheet.current?.showModal();
  };

  const openDoctor = async (doctor_code: string) => {
    const doctor_id = await findDoctor(doctor_code);
    if (!screen.isInFront()) return;
    if (doctor_id) screen.replace('WorkspaceMemberDetail', { doctor_id });
    else say('common.alertContent.alertDoctor');
  };

  const openPlan = async (plan: ScannedPlan) => {
    // An answer may hold a status or a code. The status is looked at first; the question whether
    // to join is put for `NO_ACCESS` alone, and other codes end in the general error text.
    const { status, code } = await access.check(plan.person_diseases_id);
    if (!screen.isInFront()) return;
    if (status === GRANTED) screen.replace('CareplanParticipatingDetail', plan);
    else if (status === ASKED_FOR && access.hasAsked(plan.person_diseases_id))
      say('QrScanner.requested');
    else if (status === ASKED_FOR) screen.replace('CareplanPending');
    else if (code !== NO_ACCESS) say('common.unknownErrorMessage');
    else if (await wantsToJoin()) await join(plan);
    else screen.goBack();
  };

  const join = async (plan: ScannedPlan) => {
    const { status } = await access.ask(plan.person_diseases_id);
    if (!screen.isInFront()) return;
    // Whatever isn't granted at once is reported as a request that has been made.
    if (status === GRANTED) screen.replace('CareplanParticipatingDetail', plan);
    else say('QrScanner.requested');
  };

  const follow = async (text: string) => {
    const payload = payloadOf(text);
    if (!payload) say('QrScanner.unknownCode');
    else if ('patient' in payload) await takeIn(payload.patient);
    else if ('doctor_code' in payload) await openDoctor(payload.doctor_code);
    else await openPlan(payload.plan);
  };

  return { follow, patient, successSheet };
};
