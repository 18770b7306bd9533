import { useState } from 'react';
import { FlatList, Image, Pressable, StyleSheet } from 'react-native';
import type { PersonSymptom } from '../../../api/records/monitoring';
import type { Id } from '../../../api/records/values';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { askToDiscard } from '../../../utils/askToDiscard';
import { getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { DatePickerModal } from '../parts/DatePickerModal';
import { DayField } from '../parts/DayField';
import { usePlan } from '../plan';
import { AnswerRow } from './parts/AnswerRow';
import { OtherSymptomModal } from './parts/OtherSymptomModal';
import { useDayAnswers, useSaveAnswers } from './queries';
import { answerOf, type DayAnswer } from './records';

/** Whether the patient had each symptom on one day. */
export default function AddSymptom() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const [openedAt] = useState(() => new Date());
  const [pickedDay, setPickedDay] = useState<Date>();
  const [changes, setChanges] = useState<Record<Id, DayAnswer>>({});
  const [dialog, setDialog] = useState<'day' | 'symptom'>();
  const {
    data: symptoms = [],
    isLoading,
    isError,
    refetch,
  } = useDayAnswers(plan.planId, pickedDay);
  const { mutateAsync, isPending } = useSaveAnswers(plan);
  const isUnsaved = Object.keys(changes).length > 0;
  const leaveSaved = useUnsavedGuard(isUnsaved);
  const day = pickedDay ?? openedAt;
  const currentAnswer = (symptom: PersonSymptom) => changes[symptom.id] ?? answerOf(symptom);

  const confirm = () => showToast(true, 'success', t('SymptomUpdate.updated'));

  const finish = () => {
    confirm();
    leaveSaved();
  };

  const save = useOneAtATime(async () => {
    const answers = symptoms.map((one): [PersonSymptom, DayAnswer] => [one, currentAnswer(one)]);
    await mutateAsync({ day, answers }, { onSuccess: finish }).catch(() => {});
  });

  const pickDay = (picked: Date) => {
    const turn = () => {
      setPickedDay(picked);
      setChanges({});
    };
    if (isUnsaved) askToDiscard(turn);
    else turn();
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('SymptomDetail.add')} />
      <FlatList
        data={symptoms}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <AnswerRow
            name={item.symptom_name || item.symptom?.name || t('SymptomUpdate.noSymptomName')}
            answer={currentAnswer(item)}
            onChange={(answer) => setChanges({ ...changes, [item.id]: answer })}
          />
        )}
        ListHeaderComponent={
          <DayField title={t('SymptomUpdate.day')} day={day} onPress={() => setDialog('day')} />
        }
        ListEmptyComponent={isError ? <LoadFailed onReload={() => void refetch()} /> : undefined}
        ListFooterComponent={
          <Pressable role="button" onPress={() => setDialog('symptom')} style={styles.other}>
            <Image source={Images.ADD} resizeMode="contain" style={styles.icon} />
            <TranslatedText tx="SettingParameter.symptom" style={styles.otherText} />
          </Pressable>
        }
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
      {symptoms.length > 0 ? (
        <BottomBar>
          <PrimaryButton tx="common.update" disabled={isPending} onPress={() => void save()} />
        </BottomBar>
      ) : null}
      {isLoading || isPending ? <LoadingOverlay /> : null}
      <DatePickerModal
        visible={dialog === 'day'}
        onClose={() => setDialog(undefined)}
        setDateValue={pickDay}
      />
      <OtherSymptomModal
        visible={dialog === 'symptom'}
        onClose={() => setDialog(undefined)}
        // Answers that aren't saved yet keep the screen open.
        onReload={isUnsaved ? confirm : finish}
        personDiseaseId={plan.planId}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  other: {
    alignItems: 'center',
    borderColor: getColor('main-color'),
    borderRadius: 12,
    borderStyle: 'dashed',
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    marginTop: 20,
    minHeight: 52,
  },
  icon: { height: 24, width: 24 },
  otherText: {
    color: getColor('main-color'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(15),
  },
});
