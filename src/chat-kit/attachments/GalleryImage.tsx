/*
 * Draws a picture over its whole frame according to a loading state that its parent hands in. The
 * picture reports success or failure back into that state through onLoad and onError. It takes no
 * touches itself, so the retry has to come from around it.
 */
import type { ImageProps } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { ImageLoadingFailedIndicator, ImageLoadingIndicator } from './imageIndicators';
import type { LoadingImage } from './useLoadingImage';

type Props = Pick<ImageProps, 'contentFit'> & { url: string; loading: LoadingImage };

/** A picture that fills its frame. One that can't be had asks for a touch, which tries it again. */
export const GalleryImage = ({ url, contentFit, loading }: Props) => {
  const { state, onLoad, onError } = loading;
  // The failed picture is taken out of the tree, so leaving this state mounts a new one, which
  // loads afresh.
  if (state === 'failed')
    return (
      <View style={styles.centre}>
        <Icon name="Refresh" pathFill={colors.grey_dark} />
        <View style={styles.corner}>
          <ImageLoadingFailedIndicator />
        </View>
      </View>
    );
  // The picture has to be mounted while the spinner shows, as only its own events end the loading.
  return (
    <>
      <Photo
        alt=""
        source={url}
        recyclingKey={url}
        contentFit={contentFit}
        onLoad={onLoad}
        onError={onError}
        style={StyleSheet.absoluteFill}
      />
      {state === 'loading' ? (
        <View style={styles.centre}>
          <ImageLoadingIndicator />
        </View>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  corner: { bottom: 4, left: 4, position: 'absolute' },
});
