import { useState } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { MenuAnchor } from './MenuAnchor';

type Props<Option> = {
  label?: string;
  /** Shows only the present choice until it is pressed. */
  isMenu?: boolean;
  /** Stands there while nothing is chosen. */
  placeholder?: string;
  options: readonly Option[];
  chosen: readonly Option[];
  /** What an option is called */
  textOf?: (option: Option) => string;
  /** Stands before each. */
  picture?: ImageSourcePropType;
  /** Each can be chosen beside the others. */
  isMany?: boolean;
  onChoose: (option: Option) => void;
};

/** Chosen from a few names: at once in sight, or behind the present choice */
export const Choice = <Option,>({
  label,
  isMenu,
  placeholder,
  options,
  chosen,
  textOf = String,
  picture,
  isMany,
  onChoose,
}: Props<Option>) => {
  const [isOpen, setOpen] = useState(false);
  const current = chosen.map(textOf).join(', ') || placeholder;
  const choose = (option: Option) => {
    if (!isMany) setOpen(false);
    onChoose(option);
  };
  return (
    <View role={isMany ? 'group' : 'radiogroup'} aria-label={label}>
      {label ? <Text style={roomTexts.quiet}>{label}</Text> : null}
      {isMenu ? (
        <MenuAnchor label={label} text={current} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      ) : null}
      {isOpen || !isMenu
        ? options.map((option, place) => {
            const isChosen = chosen.includes(option);
            return (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: two may be called the same
                key={place}
                role={isMany ? 'checkbox' : 'radio'}
                aria-checked={isChosen}
                onPress={() => choose(option)}
                style={styles.option}
              >
                <View style={[styles.box, isChosen && styles.ticked]}>
                  {isChosen ? <Text style={roomTexts.strong}>✓</Text> : null}
                </View>
                {picture ? (
                  <Image source={picture} resizeMode="contain" style={styles.picture} />
                ) : null}
                <Text style={styles.text}>{textOf(option)}</Text>
              </Pressable>
            );
          })
        : null}
    </View>
  );
};

const styles = StyleSheet.create({
  option: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  box: {
    alignItems: 'center',
    borderColor: roomColors.paleText,
    borderRadius: 4,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  ticked: { backgroundColor: roomColors.primary, borderColor: roomColors.primary },
  picture: { height: 20, tintColor: roomColors.text, width: 20 },
  text: { ...roomTexts.text, flexShrink: 1 },
});
