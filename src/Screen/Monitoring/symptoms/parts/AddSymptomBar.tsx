/*
 * Shows a button at the bottom of the screen and keeps whether the sheet it opens is visible. The
 * sheet gets the plan from the caller and reports back through onClose, which is the one way it is
 * hidden again.
 */
import { useState } from 'react';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { IconTextButton } from '../../../../Components/buttons/IconTextButton';
import { Images } from '../../../../Image/Images';
import type { Plan } from '../../plan';
import { AddMonitoredSymptomModal } from './AddMonitoredSymptomModal';

/** Below the symptoms that are watched on a plan */
export const AddSymptomBar = ({ plan }: { plan: Plan }) => {
  const [isAdding, setAdding] = useState(false);
  return (
    <BottomBar>
      <IconTextButton
        icon={Images.ADD_CIRCLE}
        tx="SettingParameter.addSymptom"
        onPress={() => setAdding(true)}
      />
      <AddMonitoredSymptomModal visible={isAdding} plan={plan} onClose={() => setAdding(false)} />
    </BottomBar>
  );
};
