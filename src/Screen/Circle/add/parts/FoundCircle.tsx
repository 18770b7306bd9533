/*
 * Shows the circle found for a code as a card, with its name, logo, description and founder. All
 * but the name are left out when they are missing, so a circle with little to tell still gives a
 * tidy card.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { CircleByCode } from '../../../../api/records/circles';
import { Card } from '../../../../Components/frame/Card';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { normalize } from '../../../../utils/normalize';

/** The circle that the code belongs to */
export const FoundCircle = ({ circle }: { circle: CircleByCode }) => {
  const t = useText();
  const { name, description, logo, seed } = circle;
  // Without a seed the empty object keeps this from throwing. The job made from it is then not
  // shown, as the founder's whole part is left out.
  const { chuc_vu, work } = seed?.doctor ?? {};
  // An empty text gets the replacement too, which ?? would not do. A text of blanks passes here
  // and is dropped by the filter below, so that blanks and "Clinic" give "Clinic" without a dash.
  const job = [chuc_vu || t('AddCircle.noJobTitle'), work || t('AddCircle.noWork')];
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        {logo ? <Image source={{ uri: logo }} style={styles.logo} /> : null}
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </View>
      {description ? (
        <Text numberOfLines={2} style={styles.text}>
          {description}
        </Text>
      ) : null}
      {seed ? (
        <>
          <View style={styles.line}>
            <Image source={Images.SEED_CIRCLE} resizeMode="contain" style={styles.mark} />
            <TranslatedText tx="AddCircle.seed" style={textStyles.strong} />
          </View>
          <View style={styles.line}>
            <Avatar path={seed.avatar} fallback={Images.DOCTORDEFAULT} size={44} />
            <View style={styles.founder}>
              <Text numberOfLines={1} style={textStyles.strong}>
                {seed.name}
              </Text>
              <Text numberOfLines={1} style={styles.text}>
                {job.filter((text) => text.trim()).join(' - ')}
              </Text>
            </View>
          </View>
        </>
      ) : null}
    </Card>
  );
};

/**
 * With flex: 1 the name and the founder take what the picture leaves of the line, so a long text
 * is cut there and doesn't run out of the card. A radius of 22 makes the logo of 44 round.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  logo: { borderRadius: 22, height: 44, width: 44 },
  name: { ...textStyles.title, flex: 1 },
  text: { ...textStyles.quiet, lineHeight: normalize(20) },
  mark: { height: 20, width: 20 },
  founder: { flex: 1, gap: 2 },
});
