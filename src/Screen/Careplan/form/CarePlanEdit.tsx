import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import type { CareplanParams } from '../routes';
import { FormFrame } from './parts/FormFrame';
import { PlanFields } from './parts/PlanFields';
import { useWorkspaceId } from './queries';
import { formOfPlan, type PlanForm, planBodyOf } from './records';
import { useSavePlan } from './useSavePlan';

export default function CarePlanEdit() {
  const { careplan } = useRoute<RouteProp<CareplanParams, 'CarePlanEdit'>>().params;
  const [storedForm] = useState(() => formOfPlan(careplan));
  const [form, setForm] = useState(storedForm);
  const change = (values: Partial<PlanForm>) => setForm((former) => ({ ...former, ...values }));

  const workspace = useWorkspaceId();
  const leaveSaved = useUnsavedGuard(form !== storedForm);
  const { save, isSaving } = useSavePlan({
    success: 'CarePlanEdit.alertSuccess',
    fail: 'CarePlanEdit.alertFail',
    leave: leaveSaved,
  });

  return (
    <FormFrame
      tx="CareplanEdit.title"
      button={{
        tx: 'common.update',
        onPress: () => save({ ...planBodyOf(form, careplan, workspace), id: careplan.id }),
      }}
      overlay={isSaving ? <LoadingOverlay /> : null}
    >
      <PlanFields form={form} onChange={change} />
    </FormFrame>
  );
}
