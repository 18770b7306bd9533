/*
 * Draws the doctor's picture, name and phone and, when there is a code, a second row that shows it
 * with a button for its QR code. The data comes in through props; the one thing kept here is
 * whether the QR screen is open. The button opens that screen and the screen's own `onClose` shuts
 * it.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { StoredPath } from '../../../api/records/values';
import { IconButton } from '../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors, getColor } from '../../../utils/colors';
import { QRCodeScreen } from '../QRCodeScreen';

/**
 * Each field may be missing, and the card still draws: a default picture stands in for the avatar,
 * the name's line stays blank, and the phone and the code row are left out.
 */
type Props = {
  name?: string;
  phone?: string | null;
  /**
   * An empty string counts as no code, just like undefined, so the row with the QR button is left
   * out for both.
   */
  code?: string;
  user?: { avatar?: StoredPath | null };
};

/** The doctor at a glance, with the code by which colleagues find him. */
export const ProfileCard = ({ name, phone, code, user }: Props) => {
  const t = useText();
  // Turned on only by the button in the code row, so the QR screen can't be opened from a card
  // without a code.
  const [isQROpen, setQROpen] = useState(false);
  return (
    <>
      <View style={styles.person}>
        <Image
          source={user?.avatar ? avatarUrl(user.avatar) : Images.DOCTORDEFAULT}
          style={styles.avatar}
        />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={textStyles.title}>
            {name}
          </Text>
          {phone ? <Text style={textStyles.quiet}>{phone}</Text> : null}
        </View>
      </View>
      {code ? (
        <View style={styles.code}>
          <View style={styles.texts}>
            <TranslatedText tx="AccountScreen.doctorCode" style={textStyles.quiet} />
            <Text selectable style={styles.codeText}>
              {code}
            </Text>
          </View>
          <IconButton
            icon={Images.QRCODE}
            label={t('AccountScreen.showQR')}
            onPress={() => setQROpen(true)}
            size={28}
          />
        </View>
      ) : null}
      <QRCodeScreen visible={isQROpen} onClose={() => setQROpen(false)} value={code} />
    </>
  );
};

const styles = StyleSheet.create({
  person: { alignItems: 'center', flexDirection: 'row', gap: 16, padding: 16 },
  avatar: { borderRadius: 32, height: 64, width: 64 },
  texts: { flex: 1, gap: 4 },
  code: {
    alignItems: 'center',
    borderTopColor: Colors.gray_300,
    borderTopWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  codeText: { ...textStyles.title, color: getColor('main-color'), letterSpacing: 1 },
});
