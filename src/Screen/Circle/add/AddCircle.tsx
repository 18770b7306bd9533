/*
 * Runs two forms behind one screen: isJoining decides which of them gives the title, the fields
 * and the action of the button. Both hooks are called on every render, whichever is shown, and so
 * the hidden one keeps its state.
 */
import { useState } from 'react';
import { FormScreen } from '../../../Components/forms/FormScreen';
import { useDoctorInfo } from '../../../session/useDoctorInfo';
import { ChoicePair } from '../shared/ChoicePair';
import { CreateFields } from './parts/CreateFields';
import { JoinFields } from './parts/JoinFields';
import { useCircleForm } from './useCircleForm';
import { useCircleJoining } from './useCircleJoining';

/** Creates a circle, or joins one by its code. Switching between the two keeps what was entered. */
export default function AddCircle() {
  const isGuest = !!useDoctorInfo().is_conf_newuser;
  const [wantsToJoin, setWantsToJoin] = useState(false);
  // A guest can only join. He doesn't see the choice, so wantsToJoin stays false for him and
  // isGuest has to decide.
  const isJoining = isGuest || wantsToJoin;
  const creation = useCircleForm();
  const joining = useCircleJoining(creation.leave);
  // Joining needs a circle that was found, creating needs a name. A name of blanks is trimmed to
  // nothing and leaves the button disabled.
  const isReady = isJoining ? !!joining.found : !!creation.values.name.trim();

  return (
    <FormScreen
      tx={isJoining ? 'AddCircle.joinCircle' : 'AddCircle.createCircle'}
      isSaving={creation.isSaving || joining.isBusy}
      isLost={creation.isLost && !isJoining}
      button={{
        tx: isJoining ? 'AddCircle.join' : 'AddCircle.add',
        onPress: isJoining ? joining.join : creation.submit,
        disabled: !isReady,
      }}
    >
      {isGuest ? null : (
        <ChoicePair
          tx="AddCircle.want"
          options={[
            { value: false, tx: 'AddCircle.createCircle' },
            { value: true, tx: 'AddCircle.joinCircle' },
          ]}
          chosen={isJoining}
          onChoose={setWantsToJoin}
        />
      )}
      {isJoining ? <JoinFields joining={joining} /> : <CreateFields form={creation} />}
    </FormScreen>
  );
}
