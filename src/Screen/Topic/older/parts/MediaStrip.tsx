/*
 * Shows attachments as a horizontal strip in which images become thumbnails and other files become
 * `StoredFile` tiles. Without media it renders nothing at all.
 */
import { FlatList, StyleSheet } from 'react-native';
import type { TopicMedia } from '../../../../api/records/topics';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Thumbnail } from '../../../../Components/pictures/Thumbnail';
import { avatarUrl } from '../../../../utils/avatarUrl';
import { isImage } from '../../../../utils/files/fileTypes';
import { StoredFile } from './StoredFile';

/**
 * `onShowPicture` gets the full address built by `avatarUrl`, not the stored path. `patient`
 * matters only to the tiles of files.
 */
type Props = { medias?: TopicMedia[]; patient?: string; onShowPicture: (uri: string) => void };

/** What a patient or doctor attached. Of a hundred pictures only those in sight are loaded. */
export const MediaStrip = ({ medias, patient, onShowPicture }: Props) =>
  medias?.length ? (
    <FlatList
      horizontal
      data={medias}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item: { path, name } }) =>
        isImage(path) ? (
          <Touchable aria-label={name} onPress={() => onShowPicture(avatarUrl(path).uri)}>
            <Thumbnail alt="" source={avatarUrl(path)} style={styles.picture} />
          </Touchable>
        ) : (
          <StoredFile path={path} name={name} patient={patient} />
        )
      }
      initialNumToRender={8}
      windowSize={3}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    />
  ) : null;

/**
 * Eight pictures of 70 with seven gaps of 8 span 616, which is what the first render covers if
 * there are only pictures.
 */
const styles = StyleSheet.create({
  strip: { gap: 8 },
  picture: { borderRadius: 8, height: 70, width: 70 },
});
