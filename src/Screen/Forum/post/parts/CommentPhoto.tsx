/*
 * Draws a photo as a button whose height follows from an aspect ratio held in state. The ratio is
 * a guess until the picture has loaded, and a picture that fails to load takes the whole button
 * away.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Photo } from '../../../../Components/pictures/Photo';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

type Props = { uri: string; onPress: () => void };

/** As wide as the comment, in its own proportions. */
export const CommentPhoto = ({ uri, onPress }: Props) => {
  const t = useText();
  // Keeps a place free until the real size is known. At a width of 300 that is a height of 225; a
  // loaded picture of 600 × 800 changes the ratio to 0.75 and the height to 400.
  const [aspectRatio, setRatio] = useState(4 / 3);
  const [isBroken, setBroken] = useState(false);
  if (isBroken) return null;
  return (
    <Touchable aria-label={t('components.image')} onPress={onPress}>
      <Photo
        alt=""
        source={uri}
        onLoad={({ source: { width, height } }) => {
          // A side of 0 would make the ratio 0, infinite or NaN, so the former one stays.
          if (width && height) setRatio(width / height);
        }}
        onError={() => setBroken(true)}
        style={[styles.photo, { aspectRatio }]}
      />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  photo: { backgroundColor: Colors.gray_100, borderRadius: 12, width: '100%' },
});
