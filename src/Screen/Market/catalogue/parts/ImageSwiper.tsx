/*
 * Shows a product's pictures in a strip with a counter, and puts a viewer over them after a tap.
 * Strip and viewer share `index`: both receive it and both set it when turned, so the viewer
 * starts at the picture in the strip and the counter follows whichever was turned last.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Photo } from '../../../../Components/pictures/Photo';
import { PictureStrip } from '../../../../Components/pictures/PictureStrip';
import { PictureViewer } from '../../../../Components/pictures/PictureViewer';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

/** A product's pictures; a tap opens them over the whole screen. */
export const ImageSwiper = ({ listImage }: { listImage: string[] }) => {
  const t = useText();
  const [index, setIndex] = useState(0);
  const [isOpen, setOpen] = useState(false);
  // Has to stay below the hooks, which must run in the same order on each render. With no pictures
  // nothing is drawn, so the counter can't read 1/0.
  if (!listImage.length) return null;
  // The position serves as id, so `onTurn` can store it as the index, and an address that occurs
  // twice still gets two ids.
  const pictures = listImage.map((uri, id) => ({ id, uri }));
  return (
    <View style={styles.area}>
      <PictureStrip
        pictures={pictures}
        index={index}
        onTurn={({ id }) => setIndex(id)}
        renderPicture={({ id, uri }) => (
          <Touchable
            aria-label={t('Market.product.zoom', { number: id + 1 })}
            onPress={() => setOpen(true)}
            style={styles.page}
          >
            <Photo alt="" source={uri} contentFit="contain" style={styles.picture} />
          </Touchable>
        )}
      />
      <Text style={styles.number}>
        {t('Market.product.image')} {index + 1}/{listImage.length}
      </Text>
      {isOpen ? (
        <PictureViewer
          pictures={listImage}
          start={index}
          onTurn={setIndex}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </View>
  );
};

/**
 * `pointerEvents: 'none'` on the counter lets a tap on it reach the picture beneath.
 */
const styles = StyleSheet.create({
  area: { height: 300 },
  page: { flex: 1 },
  picture: { height: 280 },
  number: {
    ...textStyles.caption,
    color: Colors.gray_700,
    backgroundColor: Colors.gray_100,
    borderRadius: 12,
    bottom: 8,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
    pointerEvents: 'none',
    position: 'absolute',
    right: 16,
  },
});
