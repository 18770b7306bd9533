import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { IconButton } from '../buttons/IconButton';
import { Modal } from '../dialogs/Modal';
import { PictureStrip } from './PictureStrip';
import { ZoomArea } from './ZoomArea';

/** `id` is its place: the same picture may stand there twice. */
export type PlacedPicture = { id: number; uri: string };

type Props = {
  pictures: PlacedPicture[];
  index: number;
  onTurn: (picture: PlacedPicture) => void;
  onClose: () => void;
};

/** Pictures over the whole screen, to be turned and zoomed; a pull downwards closes them. */
export const PictureViewer = ({ pictures, index, onTurn, onClose }: Props) => {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const [isZoomed, setZoomed] = useState(false);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      label={t('components.image')}
      onRequestClose={onClose}
    >
      <View style={styles.viewer}>
        <PictureStrip
          pictures={pictures}
          index={index}
          isStill={isZoomed}
          onTurn={onTurn}
          renderPicture={({ id, uri }) => (
            <ZoomArea
              uri={uri}
              label={`${t('components.image')} ${id + 1}`}
              onPullDown={onClose}
              onZoom={setZoomed}
            />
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

const styles = StyleSheet.create({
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
