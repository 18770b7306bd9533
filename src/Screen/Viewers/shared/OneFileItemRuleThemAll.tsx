/*
 * Draws one pressable row for a stored file or folder: a picture, its name and, once an upload
 * time is given, a line with that time and the uploader. An image is its own thumbnail, while
 * anything else gets an icon from `pictureOf`. A press goes to `onPress` when the caller gives
 * one. Otherwise `open` leads a folder to its own screen and hands any other address to
 * `openFile`, which picks the viewer.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Photo } from '../../../Components/pictures/Photo';
import { Thumbnail } from '../../../Components/pictures/Thumbnail';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { type OwnScreen, useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { isDocFile, isImage, isPdf } from '../../../utils/files/fileTypes';
import { hospitalTime } from '../../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../../utils/timeFormats';
import { openFile } from './openFile';

type Props = {
  fileName?: string;
  /**
   * Without it the whole second line is left out, and the uploader's name with it.
   */
  uploadAt?: string;
  /** Its name may say anything, such as whose prescription it is. */
  uploadedBy?: string;
  url?: string | null;
  /** Whose file it is */
  patient: string | undefined;
  isFolder?: boolean;
  idFolder?: number;
  /** The care plan that a folder belongs to */
  personDiseaseId?: number;
  /** Takes the place of opening the file. */
  onPress?: () => void;
  /** Without it, only folders, pictures and PDF documents open. */
  setIsDownloading?: (isDownloading: boolean) => void;
};

/**
 * The order decides: a PDF address gets the PDF icon even when `isFolder` is set, and a folder
 * gets its icon before its address is tested for a document. What matches nothing ends at
 * `UNDEFINED_ICON`.
 */
const pictureOf = ({ url, isFolder }: Props) => {
  if (isPdf(url)) return Images.PDF;
  if (isFolder) return Images.folder;
  return isDocFile(url) ? Images.file_doc1 : Images.UNDEFINED_ICON;
};

const open = (screen: OwnScreen, props: Props) => {
  const { fileName: title, url, patient, isFolder, idFolder: id, personDiseaseId } = props;
  // Both ids must be there and not 0, since the folder screen is given both. A folder that lacks
  // one is treated like a file: its address is opened if it has one, otherwise the press does
  // nothing.
  if (isFolder && id && personDiseaseId)
    screen.navigate('SubDocumentScreen', { title, id, personDiseaseId });
  else if (url) openFile(screen, { url, title, patient }, props.setIsDownloading);
};

/** A row for one stored file or folder. */
export const OneFileItemRuleThemAll = (props: Props) => {
  const screen = useOwnScreen();
  const { fileName, uploadAt, uploadedBy, url, isFolder, onPress } = props;
  return (
    <Touchable onPress={onPress ?? (() => open(screen, props))} style={styles.row}>
      {isImage(url) ? (
        <Thumbnail
          alt=""
          source={url}
          recyclingKey={url}
          style={[styles.picture, styles.thumbnail]}
        />
      ) : (
        <Photo
          alt=""
          source={pictureOf(props)}
          contentFit="contain"
          style={[styles.picture, isFolder && styles.folder]}
        />
      )}
      <View style={styles.texts}>
        <TranslatedText text={fileName} numberOfLines={2} style={textStyles.heading} />
        {uploadAt ? (
          <TranslatedText
            text={[hospitalTime(uploadAt).format(TIME_AND_DAY), uploadedBy]
              .filter(Boolean)
              .join(' • ')}
            style={textStyles.quiet}
          />
        ) : null}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  picture: { height: 60, width: 60 },
  thumbnail: { borderRadius: 12 },
  folder: { height: 50, margin: 5, width: 50 },
  texts: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flex: 1,
    gap: 4,
    justifyContent: 'center',
    minHeight: 84,
    paddingVertical: 12,
  },
});
