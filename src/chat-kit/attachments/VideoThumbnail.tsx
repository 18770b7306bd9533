/*
 * Draws a play button over the film's still picture, or over plain black when there is none. The
 * still is requested for a fixed box of 300 by 300 points, whatever room the tile gets. Nothing
 * here handles touches; that is left to whatever surrounds it.
 */
import { StyleSheet, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { getResizedImageUrl } from './getResizedImageUrl';

/** In points, as in a message with one film */
const LARGEST = { width: 300, height: 300 };

/** Stands for a film that a touch will play. */
export const VideoThumbnail = ({ thumb_url }: { thumb_url?: string }) => (
  <View style={[styles.film, { backgroundColor: colors.black }]}>
    {thumb_url ? (
      <Photo
        alt=""
        source={getResizedImageUrl({ url: thumb_url, ...LARGEST })}
        recyclingKey={thumb_url}
        style={StyleSheet.absoluteFill}
      />
    ) : null}
    <View style={[styles.button, { backgroundColor: colors.white }]}>
      <Icon name="Play" width={20} height={20} pathFill={colors.black} />
    </View>
  </View>
);

/**
 * `film` fills its parent, which must therefore have a height. The left padding moves the centred
 * icon one point to the right.
 */
const styles = StyleSheet.create({
  film: { alignItems: 'center', flex: 1, justifyContent: 'center', overflow: 'hidden' },
  button: {
    alignItems: 'center',
    borderRadius: 18,
    boxShadow: '0 3px 5px rgba(0, 0, 0, 0.27)',
    height: 36,
    justifyContent: 'center',
    paddingLeft: 2,
    width: 36,
  },
});
