import type { MdtCase } from '../../../api/records/mdtRooms';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { RadioChoice } from '../../../Components/forms/RadioChoice';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

type Status = MdtCase['status'] | undefined;

const choices: { status: Status; tx: TextKey }[] = [
  { status: 0, tx: 'DisciplinaryDiseaseList.status2' },
  { status: 1, tx: 'DisciplinaryDiseaseList.status1' },
  { status: 2, tx: 'DisciplinaryDiseaseList.status4' },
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
