import { StyleSheet } from 'react-native';
import { Touchable } from '../../Components/buttons/Touchable';
import { Icon, type IconName } from './Icon';

type Props = {
  icon: IconName;
  /** What a screen reader says of it */
  label: string;
  color: string;
  onPress: () => void;
  disabled?: boolean;
  size?: number;
};

/** A symbol of the chat to press, with room for a thumb */
export const KitButton = ({ icon, label, color, onPress, disabled, size = 24 }: Props) => (
  <Touchable aria-label={label} disabled={disabled} onPress={onPress} style={styles.button}>
    <Icon name={icon} pathFill={color} width={size} height={size} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
