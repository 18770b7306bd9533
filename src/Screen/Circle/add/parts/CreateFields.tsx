import { View } from 'react-native';
import { FieldLabel } from '../../../../Components/forms/FieldLabel';
import { CircleType } from '../../records';
import { CircleFields } from '../../shared/CircleFields';
import type { useCreation } from '../useCreation';
import { ChoicePair } from './ChoicePair';

export const CreateFields = ({ form }: { form: ReturnType<typeof useCreation> }) => {
  const { values, change } = form;
  return (
    <>
      <View>
        <FieldLabel isRequired tx="AddCircle.circleFor" />
        <ChoicePair
          options={[
            { value: CircleType.closed, tx: 'AddCircle.forSpecialist' },
            { value: CircleType.open, tx: 'AddCircle.forPublic' },
          ]}
          chosen={values.type}
          onChoose={(type) => change({ type })}
        />
      </View>
      <CircleFields values={values} onChange={change} />
    </>
  );
};
