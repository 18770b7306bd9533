/*
 * Fills in and creates a new care plan for the patient and template chosen in the first step.
 * usePlanForm holds the values, keeps a draft and sends the body built here; after success, the
 * way out resets the header state and leaves both steps.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useWorkspaceDraftKey } from '../../../session/useWorkspaceDraftKey';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { setResetHeaderCustom } from '../../../store/actions';
import { useAppDispatch } from '../../../store/store';
import type { CareplanParams } from '../routes';
import { PlanFields } from './parts/PlanFields';
import { PlanFormScreen } from './parts/PlanFormScreen';
import { newPlanForm, planBodyOf } from './records';
import { usePlanForm } from './usePlanForm';

/** The team and the texts of a new plan. */
export default function CareplanCreateStep2() {
  const { patient, diseasesTemplates } =
    useRoute<RouteProp<CareplanParams, 'CareplanCreateStep2'>>().params.formDataStep1;
  const workspace = useWorkspaceId() ?? 0;
  // Patient and template are both part of the key, so a draft for patient 7 from template 1 does
  // not turn up for template 2. Without a template the key ends in 'undefined', which is a draft
  // of its own.
  const draft = useWorkspaceDraftKey(
    `new care plan of ${patient.id} from template ${diseasesTemplates?.id}`,
  );
  const { values, change, submit, isSaving, isLost } = usePlanForm({
    initial: newPlanForm(diseasesTemplates),
    draft,
    isNew: true,
    patient,
    // A new plan has no stored version to merge with, so the form is used as it is, with the
    // patient's id as the base.
    bodyOf: async (form) => planBodyOf(form, { person_id: patient.id }, workspace),
    texts: {
      title: 'CareplanCreate.title',
      saved: 'CareplanCreate.alertSuccess',
      failed: 'CareplanCreate.alertFail',
    },
    goOn: useWayOut(),
  });

  return (
    <PlanFormScreen
      tx="CareplanCreate.title"
      subTitle={patient.name}
      button={{
        tx: isSaving ? 'CareplanCreate.creating' : 'CareplanCreate.create',
        disabled: isSaving,
        onPress: submit,
      }}
      isLost={isLost}
    >
      <PlanFields form={values} onChange={change} isActive={!isSaving} />
    </PlanFormScreen>
  );
}

/** Leaves both steps for the screen from which the doctor began. */
const useWayOut = () => {
  const screen = useOwnScreen();
  const dispatch = useAppDispatch();
  return () => {
    // A search from before would hide the new plan.
    dispatch(setResetHeaderCustom());
    // The order matters: goBack alone would land on the first step, so that step is dropped
    // beforehand.
    screen.dropStep();
    screen.goBack();
  };
};
