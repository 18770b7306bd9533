/*
 * Draws one attachment as a pressable row: a square picture on the left, the name, and for a study
 * a badge that invites to open it. The square is the image itself if the url is one, otherwise a
 * tinted tile with an icon. The row opens nothing by itself; the parent decides that in onPress.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { MdtAttachment } from '../../../../api/records/mdtRooms';
import { fileKindPicture } from '../../../../Components/files/fileKindPicture';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { Photo } from '../../../../Components/pictures/Photo';
import { Thumbnail } from '../../../../Components/pictures/Thumbnail';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { getExtensionFromRemoteFile, isImage } from '../../../../utils/files/fileTypes';

type Props = {
  file: MdtAttachment;
  /** Opens in the hospital's viewer. */
  isStudy?: boolean;
  onPress: () => void;
};

export const AttachmentRow = ({ file: { name, url }, isStudy, onPress }: Props) => {
  // A study has a fixed icon, whatever its url ends in; other files get theirs by extension. The
  // result is used just for the tile, so a study whose url is an image still shows its thumbnail.
  const { icon, background } = isStudy
    ? { icon: Images.MDT_IMAGE, background: Colors.gray_100 }
    : fileKindPicture(getExtensionFromRemoteFile(url));
  // Two independent choices are made below: isImage(url) picks thumbnail or tile, and isStudy adds
  // the badge. An image in an imaging list therefore has both.
  return (
    <PressableRow onPress={onPress}>
      {isImage(url) ? (
        <Thumbnail alt="" source={url} recyclingKey={url} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.kind, { backgroundColor: background }]}>
          <Photo alt="" source={icon} contentFit="contain" style={styles.icon} />
        </View>
      )}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {isStudy ? (
        <View style={styles.badge}>
          <Photo alt="" source={Images.EYE} contentFit="contain" style={styles.eye} />
          <TranslatedText tx="DisciplinaryDocument.seeDocument" style={textStyles.link} />
        </View>
      ) : null}
    </PressableRow>
  );
};

/**
 * Thumbnail and tile share `picture`, so names line up in a list that mixes them.
 */
const styles = StyleSheet.create({
  picture: { borderRadius: 12, height: 60, width: 60 },
  kind: { alignItems: 'center', justifyContent: 'center' },
  icon: { height: 32, width: 32 },
  name: { ...textStyles.strong, flex: 1 },
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 8,
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  eye: { height: 16, width: 16 },
});
