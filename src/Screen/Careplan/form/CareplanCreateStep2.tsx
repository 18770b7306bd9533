import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import type { CareplanParams } from '../routes';
import { FormFrame } from './parts/FormFrame';
import { PlanFields } from './parts/PlanFields';
import { useWorkspaceId } from './queries';
import { newPlanForm, type PlanForm, planBodyOf } from './records';
import { useSavePlan } from './useSavePlan';

/** The team and the texts of a new plan. */
export default function CareplanCreateStep2() {
  const { patient, diseasesTemplates } =
    useRoute<RouteProp<CareplanParams, 'CareplanCreateStep2'>>().params.formDataStep1;
  const [firstForm] = useState(() => newPlanForm(diseasesTemplates));
  const [form, setForm] = useState(firstForm);
  const change = (values: Partial<PlanForm>) => setForm((former) => ({ ...former, ...values }));

  const workspace = useWorkspaceId();
  const leaveSteps = useLeaveSteps(form !== firstForm);
  const { save, isSaving } = useSavePlan({
    success: 'CareplanCreate.alertSuccess',
    fail: 'CareplanCreate.alertFail',
    leave: leaveSteps,
  });

  return (
    <FormFrame
      tx="CareplanCreate.title"
      button={{
        tx: isSaving ? 'CareplanCreate.creating' : 'CareplanCreate.create',
        disabled: isSaving,
        onPress: () => save(planBodyOf(form, { person_id: patient.id }, workspace)),
      }}
    >
      <PlanFields form={form} onChange={change} isActive={!isSaving} />
    </FormFrame>
  );
}

/** Leaves both steps for the screen from which the doctor began. */
const useLeaveSteps = (isUnsaved: boolean) => {
  const navigation = useNavigation();
  const leaveSaved = useUnsavedGuard(isUnsaved);
  return () => {
    navigation.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => name !== 'CareplanCreateStep1');
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
    leaveSaved();
  };
};
