/*
 * Shows the chosen care plan in a row that opens a dialog with the patient's plans. Whether the
 * dialog is open is kept here, while the plans and the choice belong to the parent, which is told
 * through `onChoose`. `PlanPlace` is an empty row in the same style, to be shown before there are
 * plans to choose from.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { ChoiceDialog } from '../../../../Components/dialogs/ChoiceDialog';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { planName } from '../../../Careplan/records';
import { Labelled } from './Labelled';

type Props = {
  plans: PersonDisease[];
  /**
   * While undefined, the value stays blank and the arrow is hidden, but the row can still be
   * tapped.
   */
  chosen?: PersonDisease;
  onChoose: (plan: PersonDisease) => void;
};

/** The care plan that a message belongs to. */
export const PlanChoice = ({ plans, chosen, onChoose }: Props) => {
  const t = useText();
  // A choice goes straight to the parent and doesn't touch this state; only the dialog's `onClose`
  // sets it back to false.
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <Touchable onPress={() => setChoosing(true)} style={styles.row}>
        <View style={styles.name}>
          <Labelled tx="NewTopic.careplan" text={chosen && planName(chosen, t)} />
        </View>
        {chosen ? <Image source={Images.DOWN} resizeMode="contain" style={styles.arrow} /> : null}
      </Touchable>
      <ChoiceDialog
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        label={t('TopicCreate.careplanPickHolder')}
        rows={plans}
        empty={<EmptyList label={t('NewTopic.noCareplan')} />}
        textOf={(plan) => planName(plan, t)}
        chosen={chosen}
        onChoose={onChoose}
      />
    </>
  );
};

/** Keeps its place while the patient's plans are on their way. */
export const PlanPlace = () => <View aria-busy style={styles.row} />;

/**
 * Must be declared before `styles`, which reads it as the module loads. As a minimum shared by
 * both rows it keeps the content below from jumping when the real row replaces the empty one,
 * unless its text needs more height.
 */
const HEIGHT = 68;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_310,
    borderBottomWidth: 1,
    borderTopColor: Colors.gray_310,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: HEIGHT,
    paddingVertical: 12,
  },
  name: { flex: 1 },
  arrow: { height: 20, width: 20 },
});
