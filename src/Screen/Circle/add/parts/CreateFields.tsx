/*
 * Shows the fields of a new circle without keeping any of them: the values come from the form, and
 * each change goes back through change, the type as an object with that one field.
 */
import { CircleType } from '../../records';
import { ChoicePair } from '../../shared/ChoicePair';
import { CircleFields } from '../../shared/CircleFields';
import type { useCircleForm } from '../useCircleForm';

export const CreateFields = ({ form }: { form: ReturnType<typeof useCircleForm> }) => {
  const { values, change } = form;
  return (
    <>
      <ChoicePair
        isRequired
        tx="AddCircle.circleFor"
        options={[
          { value: CircleType.closed, tx: 'AddCircle.forSpecialist' },
          { value: CircleType.open, tx: 'AddCircle.forPublic' },
        ]}
        chosen={values.type}
        onChoose={(type) => change({ type })}
      />
      <CircleFields values={values} onChange={change} />
    </>
  );
};
