/*
 * Shows one photo of a list on a full black screen, with buttons to the one before and after. The
 * index in state decides which photo, label and buttons are drawn. Closing is left to the parent:
 * the button, a pull downwards and the system's request to close all call onClose.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Modal } from '../../../../Components/dialogs/Modal';
import { ZoomArea } from '../../../../Components/pictures/ZoomArea';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

type Props = { photos: string[]; start: number; onClose: () => void };

/** The photos of a message, one at a time, to be zoomed. A pull downwards closes them. */
export const PhotoViewer = ({ photos, start, onClose }: Props) => {
  const t = useText();
  // start counts for the first render only. To begin at another photo, the parent has to mount the
  // viewer anew.
  const [index, setIndex] = useState(start);
  // Places count from 0 and labels from 1, so place 0 is named with 1.
  const nameOf = (place: number) => `${t('components.image')} ${place + 1}`;

  /** A button that leads to another photo; it keeps its place where there is none. */
  const way = (icon: typeof Images.LEFT, place: number) => (
    <View style={styles.way}>
      {place in photos ? (
        <IconButton
          icon={icon}
          label={nameOf(place)}
          onPress={() => setIndex(place)}
          iconStyle={styles.icon}
        />
      ) : null}
    </View>
  );

  // The key gives each photo a ZoomArea of its own, so the zoom of one doesn't carry over to the
  // next. Of three photos, the first has no button at place -1 and one at place 1. A single photo
  // gets no lower bar.
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      label={t('components.image')}
      onRequestClose={onClose}
    >
      <SafeAreaView style={styles.screen}>
        <View style={styles.bar}>
          <IconButton
            icon={Images.CLOSE_BLACK}
            label={t('common.close')}
            onPress={onClose}
            iconStyle={styles.icon}
          />
        </View>
        <ZoomArea
          key={index}
          uri={photos[index] ?? ''}
          label={nameOf(index)}
          onPullDown={onClose}
        />
        {photos.length > 1 ? (
          <View style={[styles.bar, styles.ways]}>
            {way(Images.LEFT, index - 1)}
            <Text style={styles.count}>
              {index + 1} / {photos.length}
            </Text>
            {way(Images.RIGHT, index + 1)}
          </View>
        ) : null}
      </SafeAreaView>
    </Modal>
  );
};

/**
 * Each way has a fixed width, even when empty, so the counter doesn't shift at the first and last
 * photo.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.black, flex: 1 },
  bar: { alignItems: 'center', flexDirection: 'row', height: 56, paddingHorizontal: 12 },
  ways: { gap: 24, justifyContent: 'center' },
  way: { alignItems: 'center', width: 44 },
  icon: { tintColor: Colors.white },
  count: { color: Colors.white, fontFamily: FontPicker.normal, fontSize: 16 },
});
