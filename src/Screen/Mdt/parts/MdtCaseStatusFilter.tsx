/*
 * Offers the case statuses as radio choices in a dialog. The choices are built once, with labels
 * from caseStateOf, and the parent holds the chosen one: a tap reports the status to it and then
 * closes the dialog.
 */
import type { MdtCase } from '../../../api/records/mdtRooms';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { RadioChoice } from '../../../Components/forms/RadioChoice';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { CONCLUDED, caseStateOf, DISCUSSED, WAITING } from '../records';

type Status = MdtCase['status'] | undefined;

/**
 * The entry with undefined matches an unset chosen, so it is the marked one while no filter is
 * set. tx also serves as the React key, so the labels' keys must differ from one another.
 */
const choices: { status: Status; tx: TextKey }[] = [
  ...([WAITING, DISCUSSED, CONCLUDED] as const).map((status) => ({
    status,
    tx: caseStateOf({ status }).filter,
  })),
  { status: undefined, tx: 'BeforeDisciplinaryScreen.allCases' },
];

type Props = {
  visible: boolean;
  chosen: Status;
  onClose: () => void;
  onSelectFilter: (status: Status) => void;
};

export const MdtCaseStatusFilter = ({ visible, chosen, onClose, onSelectFilter }: Props) => {
  const t = useText();
  return (
    <DialogBox visible={visible} onClose={onClose} label={t('common.filter')} role="radiogroup">
      {choices.map(({ status, tx }) => (
        <RadioChoice
          key={tx}
          text={t(tx)}
          isChosen={status === chosen}
          onChoose={() => {
            onSelectFilter(status);
            onClose();
          }}
        />
      ))}
    </DialogBox>
  );
};
