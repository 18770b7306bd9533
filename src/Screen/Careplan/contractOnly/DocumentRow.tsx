/*
 * Draws one document of a patient as a pressable row: a picture, then the content with a coloured
 * kind label and the uploader beneath it, then the day of creation. Label, colours and uploader
 * come from the records helpers, while the picture depends on the link alone. The row holds no
 * state and leaves to its parent what a press does.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PersonDocument } from '../../../api/records/carePlans';
import { fileKindPicture } from '../../../Components/files/fileKindPicture';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { Photo } from '../../../Components/pictures/Photo';
import { Thumbnail } from '../../../Components/pictures/Thumbnail';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import { getExtensionFromRemoteFile, isImage } from '../../../utils/files/fileTypes';
import { hospitalTime } from '../../../utils/hospitalClock';
import { SHORT_DAY } from '../../../utils/timeFormats';
import { documentKind, uploaderOf } from './records';

type Props = { document: PersonDocument; onPress: () => void };

export const DocumentRow = ({ document, onPress }: Props) => {
  const { type, content, link, created_at } = document;
  // A type without an entry of its own still gets a label and colours, as documentKind falls back
  // to a general one.
  const { label, color, background } = documentKind(type);
  // With no name on either side this is falsy, and the dash disappears together with the name.
  const uploader = uploaderOf(document);

  return (
    <PressableRow onPress={onPress} style={styles.row}>
      <DocumentPicture link={link} />
      <View style={styles.texts}>
        <TranslatedText
          tx={content ? undefined : 'BaseDocument.noContent'}
          text={content ?? ''}
          numberOfLines={1}
          style={textStyles.strong}
        />
        <View style={styles.details}>
          <TranslatedText
            tx={label}
            style={[styles.kind, { backgroundColor: background, color }]}
          />
          {uploader ? (
            <Text numberOfLines={1} style={styles.uploader}>
              {`-  ${uploader}`}
            </Text>
          ) : null}
        </View>
      </View>
      <Text style={textStyles.caption}>{hospitalTime(created_at).format(SHORT_DAY)}</Text>
    </PressableRow>
  );
};

const DocumentPicture = ({ link }: Pick<PersonDocument, 'link'>) => {
  // The check for a link comes first, so a document without one takes the icon branch below, as
  // does a file that is no image. The link as recyclingKey tells a reused row that its picture has
  // changed, so the former one does not linger.
  if (link && isImage(link))
    return <Thumbnail alt="" source={avatarUrl(link)} recyclingKey={link} style={styles.picture} />;
  const { icon, background } = fileKindPicture(getExtensionFromRemoteFile(link));
  return (
    <View style={[styles.picture, { backgroundColor: background }]}>
      <Photo alt="" source={icon} contentFit="contain" style={styles.icon} />
    </View>
  );
};

/**
 * Both sorts of picture fill the same 50 by 50 box, which keeps the texts aligned; the 40 by 40
 * icon leaves 5 on each side. The kind label does not shrink, so a long uploader name is what gets
 * cut.
 */
const styles = StyleSheet.create({
  row: { borderBottomColor: Colors.gray_155, borderBottomWidth: 1, minHeight: 72 },
  picture: {
    alignItems: 'center',
    borderRadius: 8,
    height: 50,
    justifyContent: 'center',
    width: 50,
  },
  icon: { height: 40, width: 40 },
  texts: { flex: 1, gap: 6 },
  details: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  kind: {
    ...textStyles.caption,
    borderRadius: 8,
    flexShrink: 0,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
  },
  uploader: { ...textStyles.caption, flexShrink: 1 },
});
