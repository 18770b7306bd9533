/*
 * Lists the roles a member can be given in a bottom sheet, with an optional last entry for
 * removing the member. Each entry reports its choice through one callback, where a missing role
 * stands for removal, and then closes the sheet. The parent owns the visibility and carries out
 * the change.
 */
import { StyleSheet } from 'react-native';
import type { MdtRole } from '../../../../api/records/mdtRooms';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { roleNames } from '../../records';

type Props = {
  visible: boolean;
  /** Whose role it is */
  name: string;
  isRemovable: boolean;
  onClose: () => void;
  /** Called without a role to remove the member. */
  onSelectRole: (role?: MdtRole) => void;
};

/**
 * Sets the order of the entries. No role may be 0, as a falsy role is styled as a removal.
 */
const roles: MdtRole[] = [1, 2, 3];

export const MemberRoleSheet = ({ visible, name, isRemovable, onClose, onSelectRole }: Props) => {
  const t = useText();

  const entry = (tx: TextKey, role?: MdtRole) => (
    <Touchable
      key={tx}
      onPress={() => {
        // The choice is reported first and the sheet closes at once, without waiting for the
        // change to succeed.
        onSelectRole(role);
        onClose();
      }}
      style={styles.entry}
    >
      <TranslatedText tx={tx} style={[textStyles.strong, !role && styles.removal]} />
    </Touchable>
  );

  return (
    <BottomSheet
      hasTitle
      visible={visible}
      onClose={onClose}
      label={`${t('DisciplinaryDetailScreen.changeRole')}: ${name}`}
    >
      {roles.map((role) => entry(roleNames[role], role))}
      {isRemovable ? entry('common.delete') : null}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  entry: { justifyContent: 'center', minHeight: 52, paddingHorizontal: 16 },
  removal: { color: Colors.error },
});
