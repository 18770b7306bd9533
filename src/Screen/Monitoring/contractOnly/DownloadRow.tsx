/*
 * Shows one document with a small picture, its title and its day, and a button that downloads it.
 * Everything is derived from the link: whether there is a file at all, whether it can be looked at
 * and which sign stands for it. Pressing a picture passes it up to the parent, which shows it;
 * downloading is done from here.
 */
import { StyleSheet, View } from 'react-native';
import type { PersonDocument } from '../../../api/records/carePlans';
import { IconButton } from '../../../Components/buttons/IconButton';
import { MaybePressable } from '../../../Components/buttons/MaybePressable';
import { Card } from '../../../Components/frame/Card';
import { Photo } from '../../../Components/pictures/Photo';
import { Thumbnail } from '../../../Components/pictures/Thumbnail';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { avatarUrl } from '../../../utils/avatarUrl';
import { downloadFile } from '../../../utils/files/downloadFile';
import { getFileName, isImage, isPdf } from '../../../utils/files/fileTypes';
import { hospitalTime } from '../../../utils/hospitalClock';
import { DAY } from '../../../utils/timeFormats';

/**
 * `onZoom` is called only for images, with the full address and not the raw link.
 */
type Props = { document: PersonDocument; onZoom: (picture: { uri: string }) => void };

export const DownloadRow = ({ document: { link, content, created_at }, onZoom }: Props) => {
  const t = useText();
  // Without a link there is no file, and the download button is left out.
  const file = link ? avatarUrl(link) : undefined;
  // Stays undefined for anything but an image; this also leaves `onPress` undefined, so such a row
  // has nothing to open.
  const picture = isImage(link) ? file : undefined;
  // The component follows the source: a thumbnail for an image from the server, a plain photo for
  // a sign that comes with the app.
  const Picture = picture ? Thumbnail : Photo;
  // Anything that isn't a PDF gets the DOC sign, but it is seen only when there is no picture.
  const sign = isPdf(link) ? Images.PDF : Images.DOC;
  // `||` skips empty strings as well: a link ending in scan.pdf with empty `content` gives the
  // file's name, and with neither, the fixed word is shown. The download button's label uses the
  // same title, so that buttons in a list can be told apart by ear.
  const title = content || getFileName(link ?? '') || 'file_name';

  return (
    <Card style={styles.row}>
      <MaybePressable onPress={picture && (() => onZoom(picture))} style={styles.file}>
        <Picture alt="" source={picture ?? sign} recyclingKey={link} style={styles.picture} />
        <View style={styles.texts}>
          <TranslatedText text={title} style={textStyles.strong} />
          <TranslatedText
            text={created_at ? hospitalTime(created_at).format(DAY) : 'dd/mm/yyyy'}
            style={textStyles.quiet}
          />
        </View>
      </MaybePressable>
      {file ? (
        <IconButton
          icon={Images.DOWNLOAD}
          label={`${t('common.download')}: ${title}`}
          onPress={() => void downloadFile(file.uri)}
        />
      ) : null}
    </Card>
  );
};

/**
 * `file` takes the free width and `texts` the rest within it, which keeps the download button at
 * the right edge.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 12, padding: 12 },
  file: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12 },
  picture: { borderRadius: 5, height: 40, width: 40 },
  texts: { flex: 1, gap: 4 },
});
