/*
 * Lays out seven tiles in rows of three and puts the caller's children beside the last one. A tap
 * opens the tile's route with the very params the menu was given, so all seven screens start from
 * the same plan and patient.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import type { CarePlanMenuParams } from '../../routes';

/**
 * Each entry has the end of a translation key, a picture and a route. The route is also the React
 * key, so no two tiles may share one.
 */
const tiles = [
  ['symptom', Images.MENU_1_PARTIENT_DETAIL, 'Symptoms'],
  ['prescription', Images.MENU_2_PARTIENT_DETAIL, 'Medicine'],
  ['test', Images.MENU_3_PARTIENT_DETAIL, 'TestReport'],
  ['vitalSign', Images.MENU_4_PARTIENT_DETAIL, 'VitalSigns'],
  ['pacs', Images.MENU_5_PARTIENT_DETAIL, 'Pacs'],
  ['advice', Images.MENU_6_PARTIENT_DETAIL, 'DoctorAdvice'],
  ['healthRecords', Images.MENU_7_PARTIENT_DETAIL, 'HealthRecords'],
] as const;

/**
 * Whatever is added to CarePlanMenuParams travels to every tile's screen, since all props but the
 * children are passed on.
 */
type Props = CarePlanMenuParams & {
  /** Fills the rest of the last row. */
  children?: ReactNode;
};

/** The ways to all that is kept about the plan. */
export const CarePlanMenu = ({ children, ...params }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.grid}>
      {tiles.map(([title, picture, route]) => (
        <Touchable key={route} onPress={() => navigate(route, params)} style={styles.tile}>
          <View style={styles.frame}>
            <Image source={picture} resizeMode="contain" style={styles.picture} />
          </View>
          <TranslatedText
            tx={`CareplanParticipatingDetail.NavigationBar.${title}`}
            style={styles.title}
          />
        </Touchable>
      ))}
      <View style={styles.rest}>{children}</View>
    </View>
  );
};

/**
 * Half of it, 34, rounds the frame to a circle. The rest of the row has the same height, which
 * centres the children on the pictures and not on the titles.
 */
const FRAME = 68;

/**
 * Three tiles take 99.99% of the row, so rounding doesn't push the third down. Seven make rows of
 * 3, 3 and 1, which leaves two thirds of the last row to `rest`.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8, rowGap: 16 },
  tile: { alignItems: 'center', borderRadius: 12, gap: 8, paddingHorizontal: 4, width: '33.33%' },
  rest: { flex: 1, height: FRAME, justifyContent: 'center', paddingHorizontal: 8 },
  frame: {
    alignItems: 'center',
    backgroundColor: Colors.gray_100,
    borderColor: Colors.primary_50,
    borderRadius: FRAME / 2,
    borderWidth: 1,
    height: FRAME,
    justifyContent: 'center',
    width: FRAME,
  },
  picture: { height: 32, width: 32 },
  title: { ...textStyles.quiet, color: Colors.gray_700, textAlign: 'center' },
});
