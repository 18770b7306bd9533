/*
 * Draws the patient's picture, name, gender, age and address on a coloured card that opens his
 * details. While he is unknown, the card has its full height, but only the fallback picture and no
 * tap. Each line is left out when it has nothing to say.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../../api/records/patients';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { ageText, pictureOf } from '../../../Patients/records';
import { genderInPlan } from '../../records';

/**
 * Fills the place of the gender when only the age is known, so that the dot and the age don't move
 * up to the icon.
 */
const UNKNOWN_GENDER = '     ';

/**
 * The plan's patient; a tap opens his details. Its height is fixed, so that nothing moves when he
 * is loaded.
 */
export const PatientInfoCard = ({ personInfo }: { personInfo?: Person }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The empty object stands in while nobody is loaded; all three are then undefined and their
  // lines drop out.
  const { name, gender, address } = personInfo ?? {};
  const age = personInfo && ageText(personInfo);
  const genderTx = genderInPlan(gender);

  // The details screen gets the person's id under the name user_id, not the id of his account.
  return (
    <Touchable
      disabled={!personInfo}
      onPress={() => personInfo && navigate('PatientDetailScreen', { user_id: personInfo.id })}
      style={styles.card}
    >
      <View style={styles.rim}>
        <Avatar path={pictureOf(personInfo)} fallback={Images.AVATAR} size={60} />
      </View>
      <View style={styles.texts}>
        {personInfo ? (
          <View style={styles.line}>
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            <Image source={Images.RIGHT_WHITE} resizeMode="contain" style={styles.icon} />
          </View>
        ) : null}
        {gender || age ? (
          <View style={styles.line}>
            <Image source={Images.INFO_WHITE} resizeMode="contain" style={styles.icon} />
            <Text style={styles.detail}>{genderTx ? t(genderTx) : UNKNOWN_GENDER}</Text>
            <View style={styles.dot} />
            <Text style={styles.detail}>{age}</Text>
          </View>
        ) : null}
        {address ? (
          <View style={[styles.line, styles.place]}>
            <Image source={Images.PIN_WHITE} resizeMode="contain" style={styles.icon} />
            <Text numberOfLines={2} style={[styles.detail, styles.address]}>
              {address}
            </Text>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
};

/**
 * The gap counts twice in the height below, once for each space between the three lines.
 */
const GAP = 6;
const NAME = normalize(22);
const DETAIL = normalize(18);

/**
 * If normalize left 22 and 18 as they are, the texts would get 2 * (22 + 18 + 6) = 92. A name on
 * two lines, the details and two gaps take 44 + 18 + 12 = 74, which leaves 18, one line of
 * address. A name on one line leaves 40, enough for two. The sum holds only while the line heights
 * are NAME and DETAIL. The rim's radius of 32 is half of the picture's 60 plus two borders of 2.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 24,
    flexDirection: 'row',
    gap: 12,
    margin: 16,
    padding: 16,
  },
  rim: { borderColor: Colors.white, borderRadius: 32, borderWidth: 2 },
  texts: { flex: 1, gap: GAP, justifyContent: 'center', height: 2 * (NAME + DETAIL + GAP) },
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  /** Its second line is cut off below a long name. */
  place: { alignItems: 'flex-start', flexShrink: 1, overflow: 'hidden' },
  icon: { height: 16, width: 16 },
  name: { ...whiteTexts.title, flex: 1, lineHeight: NAME },
  detail: { ...whiteTexts.text, lineHeight: DETAIL },
  address: { flex: 1 },
  dot: { backgroundColor: Colors.white, borderRadius: 2, height: 4, width: 4 },
});
