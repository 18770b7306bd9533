/*
 * Draws a white card with a picture, a name and, if there is one, an address; the whole card can
 * be pressed. It knows neither organisations nor workspaces: the callers pick the fields and
 * decide what a press opens.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { StoredPath } from '../../../api/records/values';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Avatar } from '../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';

type Props = {
  picture?: StoredPath | null;
  /**
   * May be empty; the card then shows the translated 'common.noName', so it never lacks a title.
   */
  name: string;
  /**
   * Null, undefined and an empty text all leave out the line.
   */
  address?: string | null;
  onPress: () => void;
};

/** Where doctors work together: an organisation or a workspace. */
export const PlaceCard = ({ picture, name, address, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.card}>
    <Avatar path={picture} fallback={Images.DOCTORDEFAULT} size={50} />
    <View style={styles.texts}>
      <TranslatedText
        tx={name ? undefined : 'common.noName'}
        text={name}
        numberOfLines={2}
        style={textStyles.title}
      />
      {address ? (
        <Text numberOfLines={2} style={textStyles.quiet}>
          {address}
        </Text>
      ) : null}
    </View>
  </Touchable>
);

/**
 * The card brings its own margins, at the sides and below, so a list needs to add space only above
 * the first. `texts` takes the width beside the picture, within which both texts wrap to two lines
 * at most.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderRadius: 24,
    flexDirection: 'row',
    gap: 12,
    marginBottom: 16,
    marginHorizontal: 16,
    padding: 16,
  },
  texts: { flex: 1, gap: 4 },
});
