/*
 * Draws one pressable row for a file attached to a session: an icon with a short badge for the
 * kind of file, and the file's name beside it. The row opens nothing itself. It reports the press
 * through `onPress`, and whoever renders it decides what follows.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ConferenceSession } from '../../../api/records/conferences';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';
import { endingOf } from '../../../utils/files/fileTypes';

export type SessionFile = NonNullable<ConferenceSession['file_schedule']>[number];

type Props = { file: SessionFile; onPress: () => void };

/**
 * Reads the ending from the url, and from the name only if the url is empty or missing. The badge
 * has room for four characters, so an ending of "numbers" would become "NUMB", and an empty ending
 * becomes "*".
 */
const kindOf = ({ url, name }: SessionFile) =>
  endingOf(url || name)
    .slice(0, 4)
    .toUpperCase() || '*';

export const SessionFileRow = ({ file, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.row}>
    <View>
      <Image source={Images.filetype} resizeMode="contain" style={styles.icon} />
      <Text style={styles.kind}>{kindOf(file)}</Text>
    </View>
    <Text numberOfLines={2} style={styles.name}>
      {file.name}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 16, minHeight: 52 },
  icon: { height: 32, width: 32 },
  kind: {
    ...textStyles.badge,
    backgroundColor: Colors.error,
    borderRadius: 3,
    bottom: 2,
    left: 2,
    lineHeight: 13,
    overflow: 'hidden',
    paddingHorizontal: 3,
    position: 'absolute',
  },
  name: { ...textStyles.link, flex: 1 },
});
