/*
 * Offers the ways to add media to a post and the switch for posting anonymously. The photo button
 * opens a sheet that edits the owner's list, and the film button runs a picker and replaces that
 * list. Both pass `onChange` a function of the former media, so a slow picker works on the list as
 * it is when it ends. The only state kept here is whether the sheet is open; media and anonymity
 * belong to the owner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { isFilmFirst, type Media, pickFilm } from '../../media';
import { PostPhotoSheet } from './PostPhotoSheet';
import { ToggleSwitch } from './ToggleSwitch';

type Props = {
  media: Media[];
  /**
   * Takes a function from the former list to the new one, not a list, because callers use it after
   * waiting for a picker or a size check.
   */
  onChange: (edit: (media: Media[]) => Media[]) => void;
  isIncognito: boolean;
  /**
   * Gets the wanted value, not a signal to flip: the toggle passes the opposite of what it shows.
   */
  onSwitch: (isIncognito: boolean) => void;
};

/** Adds photos or a film, and says whether the post shows its author. */
export const PostBar = ({ media, onChange, isIncognito, onSwitch }: Props) => {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  // Disables the photo button, so photos can't be put behind a film. The film button stays
  // enabled, and a second film takes the place of the first.
  const hasFilm = isFilmFirst(media);

  /** Replaces the photos: a post has either one video or photos. */
  const addFilm = async () => {
    const film = await pickFilm();
    // An empty result leaves the post as it was; without this check it would wipe the photos
    // already chosen.
    if (film.length) onChange(() => film);
  };
  return (
    <View style={styles.panel}>
      {isIncognito ? (
        <TranslatedText tx="Forum.adminsSeeName" style={[textStyles.quiet, styles.note]} />
      ) : null}
      <View style={styles.bar}>
        <IconButton
          icon={Images.QA_POST_PHOTO}
          label={t('Forum.addPhotos')}
          // A post has one film or photos.
          disabled={hasFilm}
          onPress={() => setOpen(true)}
          style={[styles.button, hasFilm && styles.pale]}
        />
        <IconButton
          icon={Images.QA_POST_VIDEO}
          label={t('Forum.addVideo')}
          onPress={addFilm}
          style={styles.button}
        />
        <View style={styles.space} />
        <TranslatedText tx="Forum.postAnonymously" style={textStyles.text} />
        <ToggleSwitch
          size="sm"
          isOn={isIncognito}
          onPress={onSwitch}
          aria-label={t('Forum.postAnonymously')}
        />
      </View>
      <PostPhotoSheet
        visible={isOpen}
        media={media}
        onChange={onChange}
        onClose={() => setOpen(false)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    borderTopColor: Colors.gray_300,
    borderTopWidth: 1,
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  note: { paddingHorizontal: 4 },
  bar: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  button: { height: 44, width: 44 },
  pale: { opacity: 0.4 },
  space: { flex: 1 },
});
