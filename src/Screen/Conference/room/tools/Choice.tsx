/*
 * Draws a list of options with a tick box before each and reports the pressed one. It keeps no
 * state: the parent passes what is chosen and must pass a new list after a press for the tick to
 * move. Both kinds of list look the same and differ only in the roles that screen readers get.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

export type ChoiceProps<Option> = {
  label?: string;
  options: readonly Option[];
  /**
   * Holds the same values as the options, not copies of them.
   */
  chosen: readonly Option[];
  /** What an option is called */
  textOf?: (option: Option) => string;
  /** Stands before each. */
  picture?: ImageSourcePropType;
  /** Each can be chosen beside the others. */
  isMany?: boolean;
  /**
   * Also called for an option that is already ticked; whether that takes it away is up to the
   * parent.
   */
  onChoose: (option: Option) => void;
};

/** Chosen from a few names */
export const Choice = <Option,>({
  label,
  options,
  chosen,
  textOf = String,
  picture,
  isMany,
  onChoose,
}: ChoiceProps<Option>) => (
  <View role={isMany ? 'group' : 'radiogroup'} aria-label={label}>
    {label ? <Text style={roomTexts.quiet}>{label}</Text> : null}
    {options.map((option, place) => {
      // Strings match by value, objects by identity: { id: 'a' } isn't found through another { id:
      // 'a' }.
      const isChosen = chosen.includes(option);
      return (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: two may be called the same
          key={place}
          role={isMany ? 'checkbox' : 'radio'}
          aria-checked={isChosen}
          onPress={() => onChoose(option)}
          style={styles.option}
        >
          <View style={[styles.box, isChosen && styles.ticked]}>
            {isChosen ? <Text style={roomTexts.strong}>✓</Text> : null}
          </View>
          {picture ? <Image source={picture} resizeMode="contain" style={styles.picture} /> : null}
          <Text style={styles.text}>{textOf(option)}</Text>
        </Pressable>
      );
    })}
  </View>
);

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
