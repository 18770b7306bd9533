import { IconButton } from '../../../../Components/buttons/IconButton';
import { Images } from '../../../../Image/Images';

type Props = { isList: boolean; onChange: (isList: boolean) => void };

/** Between everything in full and a list to choose from. */
export const ViewSwitch = ({ isList, onChange }: Props) => (
  <IconButton
    icon={Images.icon_list}
    size={30}
    label={isList ? 'Xem đầy đủ' : 'Xem danh sách'}
    onPress={() => onChange(!isList)}
  />
);
