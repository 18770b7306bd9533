import { ScrollView, StyleSheet } from 'react-native';
import type { TopicMedia } from '../../../../api/records/topics';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Thumbnail } from '../../../../Components/pictures/Thumbnail';
import { avatarUrl } from '../../../../utils/avatarUrl';
import { isImage } from '../../../../utils/files/fileTypes';
import { StoredFile } from './StoredFile';

type Props = { medias?: TopicMedia[]; onShowPicture: (uri: string) => void };

/** What a patient or doctor attached. */
export const MediaStrip = ({ medias, onShowPicture }: Props) =>
  medias?.length ? (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {medias.map(({ id, path, name }) =>
        isImage(path) ? (
          <Touchable key={id} aria-label={name} onPress={() => onShowPicture(avatarUrl(path).uri)}>
            <Thumbnail alt="" source={avatarUrl(path)} style={styles.picture} />
          </Touchable>
        ) : (
          <StoredFile key={id} path={path} name={name} />
        ),
      )}
    </ScrollView>
  ) : null;

const styles = StyleSheet.create({
  strip: { gap: 8 },
  picture: { borderRadius: 8, height: 70, width: 70 },
});
