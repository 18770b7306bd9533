/*
 * Lays a cross and an optional caption over a single picture on a black screen. It holds no state:
 * the caller decides with `visible`, and the cross, the pull and the modal's own request to close
 * all end in `closeImageModal`, which has to take `visible` back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { IconButton } from '../buttons/IconButton';
import { Modal } from '../dialogs/Modal';
import { ZoomArea } from './ZoomArea';

type Props = {
  /**
   * Without it the screen still opens, with the cross and any caption but no picture.
   */
  media?: { uri: string } | null;
  caption?: string;
  visible: boolean;
  closeImageModal: () => void;
};

/** One picture above everything else. The cross or a pull downwards closes it. */
export const ZoomImageModal = ({ media, caption, visible, closeImageModal }: Props) => {
  const t = useText();
  // Names both the dialog and the picture; `||` lets an empty caption fall back too.
  const label = caption || t('components.image');
  return (
    <Modal
      transparent
      statusBarTranslucent
      label={label}
      visible={visible}
      onRequestClose={closeImageModal}
    >
      <View style={styles.screen}>
        {media ? <ZoomArea uri={media.uri} label={label} onPullDown={closeImageModal} /> : null}
        <IconButton
          icon={Images.NEW_CLOSE}
          label={t('common.close')}
          onPress={closeImageModal}
          size={normalize(20)}
          style={styles.close}
        />
        {caption ? (
          <Text numberOfLines={3} style={styles.caption}>
            {caption}
          </Text>
        ) : null}
      </View>
    </Modal>
  );
};

/**
 * The cross and the caption are placed absolutely, so the picture gets the whole screen; they lie
 * above it because they are rendered after it.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.black, flex: 1 },
  close: {
    backgroundColor: '#B6C2CF',
    borderRadius: normalize(18),
    height: normalize(36),
    left: normalize(20),
    position: 'absolute',
    top: normalize(40),
    width: normalize(36),
  },
  caption: {
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
    bottom: 0,
    color: Colors.white,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    left: 0,
    padding: normalize(16),
    position: 'absolute',
    right: 0,
    textAlign: 'center',
  },
});
