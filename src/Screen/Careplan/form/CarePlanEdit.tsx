/*
 * Edits an existing care plan. The form starts from the plan in the route and usePlanForm keeps
 * the values and runs the save, for which this screen supplies the request body.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { currentWorkspace } from '../../../session/changeWorkspace';
import type { CareplanParams } from '../routes';
import { PlanFields } from './parts/PlanFields';
import { PlanFormScreen } from './parts/PlanFormScreen';
import { readPlan } from './queries';
import { formOfPlan, planBodyOf } from './records';
import { usePlanForm } from './usePlanForm';

export default function CarePlanEdit() {
  const { careplan } = useRoute<RouteProp<CareplanParams, 'CarePlanEdit'>>().params;
  const { id } = careplan;
  const { values, change, submit, isSaving, isLost } = usePlanForm({
    initial: formOfPlan(careplan),
    draft: `care plan ${id}`,
    patient: careplan.person,
    // The plan is read anew at save time and its form handed to merge, so what a colleague has
    // changed since the screen opened is kept beside this doctor's own edits.
    bodyOf: async (_, merge) => {
      const plan = await readPlan(id);
      // Not the screen's own, which is that of the plan
      const workspace = currentWorkspace() ?? plan.clinic_id ?? 0;
      // The id is spread in last, so it holds whatever planBodyOf returns.
      return { ...planBodyOf(await merge(formOfPlan(plan)), plan, workspace), id };
    },
    texts: {
      title: 'CareplanEdit.title',
      saved: 'CarePlanEdit.alertSuccess',
      failed: 'CarePlanEdit.alertFail',
    },
  });

  return (
    <PlanFormScreen
      tx="CareplanEdit.title"
      subTitle={careplan.person?.name}
      button={{ tx: 'common.update', onPress: submit }}
      isSaving={isSaving}
      isLost={isLost}
    >
      <PlanFields form={values} onChange={change} />
    </PlanFormScreen>
  );
}
