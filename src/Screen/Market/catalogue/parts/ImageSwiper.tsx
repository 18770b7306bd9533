import { Image } from 'expo-image';
import { useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { PictureStrip } from '../../../../Components/pictures/PictureStrip';
import { ZoomArea } from '../../../../Components/pictures/ZoomArea';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

/** `id` is its place: the same picture may stand there twice. */
type Picture = { id: number; uri: string };

type ViewerProps = {
  pictures: Picture[];
  index: number;
  onTurn: (picture: Picture) => void;
  onClose: () => void;
};

const Viewer = ({ pictures, index, onTurn, onClose }: ViewerProps) => {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const [isZoomed, setZoomed] = useState(false);
  return (
    <Modal transparent statusBarTranslucent animationType="slide" onRequestClose={onClose}>
      <View style={styles.viewer}>
        <PictureStrip
          pictures={pictures}
          index={index}
          isStill={isZoomed}
          onTurn={onTurn}
          renderPicture={({ uri }) => (
            <ZoomArea uri={uri} onPullDown={onClose} onZoom={setZoomed} />
          )}
        />
        <IconButton
          icon={Images.NEW_CLOSE}
          label={t('common.close')}
          onPress={onClose}
          style={[styles.close, { top: top + 16 }]}
        />
      </View>
    </Modal>
  );
};

/** A product's pictures; a tap opens them over the whole screen. */
export const ImageSwiper = ({ listImage }: { listImage: string[] }) => {
  const t = useText();
  const [index, setIndex] = useState(0);
  const [isOpen, setOpen] = useState(false);
  if (!listImage.length) return null;
  const pictures = listImage.map((uri, id) => ({ id, uri }));
  const turnTo = ({ id }: Picture) => setIndex(id);
  return (
    <View style={styles.area}>
      <PictureStrip
        pictures={pictures}
        index={index}
        onTurn={turnTo}
        renderPicture={({ id, uri }) => (
          <Pressable
            role="button"
            aria-label={t('Market.product.zoom', { number: id + 1 })}
            onPress={() => setOpen(true)}
            style={styles.page}
          >
            <Image source={uri} contentFit="contain" style={styles.picture} />
          </Pressable>
        )}
      />
      <Text style={styles.number}>
        {t('Market.product.image')} {index + 1}/{listImage.length}
      </Text>
      {isOpen ? (
        <Viewer pictures={pictures} index={index} onTurn={turnTo} onClose={() => setOpen(false)} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  area: { height: 300 },
  page: { flex: 1 },
  picture: { height: 280 },
  number: {
    backgroundColor: Colors.gray_100,
    borderRadius: 12,
    bottom: 8,
    color: Colors.gray_700,
    fontFamily: FontPicker.normal,
    fontSize: normalize(12),
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
    pointerEvents: 'none',
    position: 'absolute',
    right: 16,
  },
  viewer: { backgroundColor: Colors.black, flex: 1 },
  close: {
    backgroundColor: '#B6C2CF',
    borderRadius: 22,
    height: 44,
    left: 16,
    position: 'absolute',
    width: 44,
  },
});
