import { Text, View } from 'react-native';
import { roomTexts } from '../roomTexts';
import { Choice, type ChoiceProps } from './Choice';
import { Menu } from './Menu';

type Props<Option> = ChoiceProps<Option> & {
  /** Stands there while nothing is chosen. */
  placeholder?: string;
  /** Of a panel that stays until the doctor is done */
  title?: string;
};

/** Chosen from a few names, which stand behind the present choice */
export const MenuChoice = <Option,>({
  label,
  placeholder = '',
  title,
  ...choice
}: Props<Option>) => {
  const { chosen, textOf = String, onChoose } = choice;
  return (
    <View>
      {label ? <Text style={roomTexts.quiet}>{label}</Text> : null}
      <Menu label={label} text={chosen.map(textOf).join(', ') || placeholder} title={title}>
        {(close) => (
          <Choice
            {...choice}
            onChoose={(option) => {
              if (!title) close();
              onChoose(option);
            }}
          />
        )}
      </Menu>
    </View>
  );
};
