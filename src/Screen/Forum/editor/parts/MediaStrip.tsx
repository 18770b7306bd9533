/*
 * Shows what a post holds so far: one film with a button that clears the list, or a row of photos
 * with a button on each. It keeps no state. Each removal hands the owner the complete new list,
 * made from the `media` of the current render.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Photo } from '../../../../Components/pictures/Photo';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { addressOf, isFilmFirst, type Media } from '../../media';
import { FilmPreview } from '../../parts/FilmPreview';

/**
 * `onChange` takes the new list itself here, unlike in the bar and the photo sheet, which pass a
 * function of the former list.
 */
type Props = { media: Media[]; onChange: (media: Media[]) => void };

/** The post's film or its photos; each can be taken out again. */
export const MediaStrip = ({ media, onChange }: Props) => {
  const t = useText();
  const [first] = media;
  // An empty list takes up no room in the form. Past this line `first` is known to exist.
  if (!first) return null;
  // A film is the post's only medium, so taking it out leaves an empty list.
  if (isFilmFirst(media))
    return (
      <View>
        <FilmPreview uri={addressOf(first)} />
        <IconButton
          icon={Images.CLOSE_BLACK}
          label={t('Forum.removeVideo')}
          size={16}
          onPress={() => onChange([])}
          style={styles.remove}
        />
      </View>
    );
  // Photos are keyed by address, so two entries with one address would clash. Removal compares the
  // objects themselves: of three photos, the button on the second leaves the first and third in
  // their order.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.photos}
    >
      {media.map((photo, index) => (
        <View key={addressOf(photo)}>
          <Photo alt="" source={addressOf(photo)} style={styles.photo} />
          <IconButton
            icon={Images.CLOSE_BLACK}
            label={t('Forum.removePhoto', { number: index + 1 })}
            size={16}
            onPress={() => onChange(media.filter((other) => other !== photo))}
            style={styles.remove}
          />
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  photos: { gap: 12 },
  photo: { backgroundColor: Colors.gray_100, borderRadius: 12, height: 160, width: 160 },
  remove: {
    backgroundColor: Colors.white,
    borderRadius: 16,
    boxShadow: '0 1px 3px rgba(16, 24, 40, 0.3)',
    height: 32,
    position: 'absolute',
    right: 8,
    top: 8,
    width: 32,
  },
});
