/*
 * Shows the doctor's picture and lets him choose another from his photos. The chosen photo is
 * scaled down and handed to the parent, which passes it back as picked; nothing is uploaded here.
 * A failure along the way is logged and told to the user, and the picture shown stays as it was.
 */
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import type { FilePart } from '../../../utils/files/filePart';
import { preparing } from '../../../utils/files/preparing';
import { logFailure } from '../../../utils/logFailure';
import { pickPhotos } from '../../../utils/pictures/pickPhotos';
import { refusePhoto } from '../../../utils/pictures/refusePhoto';
import { resizePhoto } from '../../../utils/pictures/resizePhoto';

const AVATAR_WIDTH = 900;

type Props = {
  /** The stored picture */
  current?: string | null;
  /**
   * Chosen but not yet stored; it is shown in place of the current one.
   */
  picked?: FilePart;
  onPick: (picture: FilePart) => void;
};

export const AvatarPicker = ({ current, picked, onPick }: Props) => {
  const pick = async () => {
    Keyboard.dismiss();
    try {
      const [photo] = await preparing(pickPhotos());
      // Leaving the photo library without a choice gives an empty list. That is no failure, so it
      // ends quietly.
      if (!photo) return;
      const { uri, name } = await resizePhoto(photo.uri, { maxWidth: AVATAR_WIDTH });
      // The address and the name are those of the resized copy, the type that of the chosen photo,
      // or JPEG if the picker names none.
      onPick({ uri, name, type: photo.mimeType ?? 'image/jpeg' });
    } catch (failure) {
      logFailure('No new picture', failure);
      refusePhoto();
    }
  };

  // Null, undefined and an empty text all lead to the default picture.
  const stored = current ? avatarUrl(current) : Images.DOCTORDEFAULT;
  return (
    <View style={styles.row}>
      <Image source={picked ? { uri: picked.uri } : stored} style={styles.avatar} />
      <Touchable onPress={pick} style={styles.button}>
        <TranslatedText tx="AccountDetail.changeAvatar" style={textStyles.link} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 12 },
  avatar: { borderRadius: 48, height: 96, width: 96 },
  button: {
    backgroundColor: Colors.primary_50,
    borderRadius: 20,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
});
