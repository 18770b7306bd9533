/*
 * Shows a round picture of somebody, with a green dot while online is set. sourceOf chooses the
 * address, either the given image resized or a picture of initials from the chat host, and
 * useLoadingImage follows how that address loads. After a failure a plain disc of the same size
 * stands there, so nothing around it moves.
 */
import { StyleSheet, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { chatHost } from '../../platform/chat/chatHost';
import { avatarUrl } from '../../utils/avatarUrl';
import { isLoadable } from '../../utils/isLoadable';
import { getResizedImageUrl } from '../attachments/getResizedImageUrl';
import { useLoadingImage } from '../attachments/useLoadingImage';
import { colors } from '../base/theme';

type Props = {
  /** As the server stores it, or a full address */
  image?: string;
  /** Its initials stand in for a missing picture. */
  name?: string;
  size: number;
  online?: boolean;
};

/**
 * Only the first two words count: "one two three" gives "o t". Two spaces in a row make an empty
 * word, for which the default puts in an empty string.
 */
const initialsOf = (name: string) =>
  name
    .split(' ')
    .slice(0, 2)
    .map(([first = '']) => first)
    .join(' ');

/**
 * Without a name the whole query is left out, the size with it.
 */
const initialsPicture = (name = '', size: number) => {
  const query = new URLSearchParams({ name: initialsOf(name), size: String(size) });
  return `${chatHost.address()}/files/random_png${name ? `?${query}` : ''}`;
};

const isInitialsPicture = (url: string) => /random_(png|svg)/.test(url);

const sourceOf = ({ image, name, size }: Props) => {
  const url = image && avatarUrl(image).uri;
  // An address that is itself a picture of initials is replaced as well, so that the initials fit
  // the name and size given here.
  if (!url || isInitialsPicture(url) || !isLoadable(url)) return initialsPicture(name, size);
  return getResizedImageUrl({ url, height: size, width: size });
};

/** The round picture of somebody in the chat */
export const Avatar = (props: Props) => {
  const { size, online } = props;
  const source = sourceOf(props);
  const { state, onError } = useLoadingImage(source);
  const disc = { borderRadius: size / 2, height: size, width: size };
  return (
    <View>
      {state === 'failed' ? (
        <View style={[styles.ground, disc]} />
      ) : (
        <Photo
          alt=""
          source={source}
          recyclingKey={source}
          onError={onError}
          style={[styles.ground, disc]}
        />
      )}
      {online ? (
        <View
          style={[
            styles.online,
            { backgroundColor: colors.accent_green, borderColor: colors.white },
          ]}
        />
      ) : null}
    </View>
  );
};

/**
 * The dot keeps its 12 units, the white border of 2 included, whatever the size of the picture.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: colors.grey_disc },
  online: {
    borderRadius: 6,
    borderWidth: 2,
    height: 12,
    position: 'absolute',
    right: 0,
    top: 0,
    width: 12,
  },
});
