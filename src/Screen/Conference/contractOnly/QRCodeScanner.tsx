import { StyleSheet, View } from 'react-native';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { QrScanner } from '../../../Components/qrScanner/QrScanner';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { alert } from '../../../utils/alert';
import { roomColors } from '../room/roomColors';
import { JoinFrame } from './JoinFrame';
import { isJoinLink } from './joinLinks';

/** The link of a conference room, read from its QR code */
export default function QRCodeScanner() {
  const { goBack, replace } = useOwnScreen();
  const join = (text: string) => {
    // Replaces this screen: on the way back from the room, it would read the same code again.
    if (isJoinLink(text.trim())) return replace('WelcomeScreen');
    goBack();
    alert('Error', 'Invalid URL');
  };

  return (
    <JoinFrame title="Scan QR Code">
      <View style={styles.page}>
        <View style={styles.camera}>
          <QrScanner pause={1500} onRead={join} />
        </View>
        <IconTextButton
          text="Join with Link Instead"
          icon={Images.LINK_CIRCLE}
          onPress={goBack}
          style={styles.back}
        />
      </View>
    </JoinFrame>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 24, padding: 24, paddingTop: 8 },
  back: { backgroundColor: roomColors.raised },
  camera: { borderRadius: 16, flex: 1, overflow: 'hidden' },
});
