import { Image, Pressable, StyleSheet } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

/** The dashed box below the to-dos. */
export const AddTodoButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.box, pressed && styles.pressed]}
  >
    <Image source={Images.ADD} style={styles.icon} />
    <TranslatedText tx="DoctorAdvice.addAdvice" style={styles.text} />
  </Pressable>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: getColor('main-color'),
    borderRadius: 12,
    borderStyle: 'dashed',
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 52,
  },
  pressed: { opacity: 0.6 },
  icon: { height: 20, tintColor: getColor('main-color'), width: 20 },
  text: {
    color: getColor('main-color'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(15),
  },
});
