/*
 * Takes a room link by typing or pasting, and offers the scanner as another way in. The link lives
 * in useJoinLink, which may also fill it from a link that opened the app or from storage. It is
 * checked twice: its form while it is edited, which enables the button, and its host when the
 * button is pressed. The settings sheet lies over the same screen and writes to the store by
 * itself.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FormScroll } from '../../../Components/forms/FormScroll';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { alert } from '../../../utils/alert';
import { RoomInput } from '../room/parts/RoomInput';
import { RoomSheet } from '../room/parts/RoomSheet';
import { roomColors } from '../room/roomColors';
import { roomTexts } from '../room/roomTexts';
import { JoinFrame } from './JoinFrame';
import { JoinSettingsModalContent } from './JoinSettingsModalContent';
import { isJoinLink, validateUrl } from './joinLinks';
import { useJoinLink } from './useJoinLink';

/** Joins a conference room by its link. */
export default function QRCode() {
  const { navigate } = useOwnScreen();
  // Starts as the sample room's link. A stored link replaces the text whenever the screen gets the
  // focus, so the value can change without any typing.
  const [link, setLink] = useJoinLink();
  const [isSettingsOpen, setSettingsOpen] = useState(false);
  // Judges the form only, so any well-formed web address enables the button.
  const isIncomplete = !validateUrl(link);

  // The stricter check comes on the press: a link to another host enables the button but ends in
  // the alert, and the text stays in the field to be corrected.
  const join = () => {
    if (isJoinLink(link)) navigate('WelcomeScreen');
    else alert('Error', 'Invalid URL');
  };

  // The field trims every change because the pattern for links allows no white space: a line break
  // copied along with the link would otherwise keep the button disabled. The field is multiline so
  // that a long link can be read in full, and `submitBehavior` makes the return key close the
  // keyboard instead of adding a line.
  return (
    <JoinFrame title="Join a Meeting">
      <FormScroll contentStyle={styles.page}>
        <Image source={Images.conference_empty} resizeMode="contain" style={styles.picture} />
        <Text style={styles.introduction}>
          Jump right in by pasting a room link or scanning a QR code
        </Text>
        <View style={styles.field}>
          <Text style={roomTexts.text}>Joining Link</Text>
          <RoomInput
            label="Joining Link"
            placeholder="Paste the link here"
            inputMode="url"
            multiline
            submitBehavior="blurAndSubmit"
            value={link}
            onChangeText={(text) => setLink(text.trim())}
          />
        </View>
        <View style={styles.row}>
          <PrimaryButton
            text="Join Now"
            disabled={isIncomplete}
            onPress={join}
            customStyle={styles.join}
          />
          <IconButton
            icon={Images.DOT3_MENU}
            label="Room Settings"
            onPress={() => setSettingsOpen(true)}
            style={styles.settings}
            iconStyle={styles.icon}
          />
        </View>
        <View style={styles.line} />
        <IconTextButton
          text="Scan QR Code"
          icon={Images.QR}
          onPress={() => navigate('QRCodeScannerScreen')}
          style={styles.scan}
        />
      </FormScroll>
      <RoomSheet
        visible={isSettingsOpen}
        onClose={() => setSettingsOpen(false)}
        title="Room Settings"
      >
        <JoinSettingsModalContent />
      </RoomSheet>
    </JoinFrame>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 20, justifyContent: 'center', padding: 24 },
  picture: { alignSelf: 'center', height: 200, width: 200 },
  introduction: { ...roomTexts.reading, color: roomColors.paleText, textAlign: 'center' },
  field: { gap: 8 },
  row: { flexDirection: 'row', gap: 12 },
  join: { alignSelf: 'auto', backgroundColor: roomColors.primary, flex: 1 },
  settings: { backgroundColor: roomColors.raised, borderRadius: 10, width: 48 },
  icon: { tintColor: roomColors.text },
  scan: { backgroundColor: roomColors.raised },
  line: { backgroundColor: roomColors.border, height: 1 },
});
