/*
 * Shows a coloured strip saying that the doctor won't attend, with the reason beneath if there is
 * one. The status role lets screen readers announce it without moving the focus.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

/** Reminds the doctor that he has excused himself. */
export const AbsenceBanner = ({ reason }: { reason?: string | null }) => {
  // A null, undefined or empty reason leaves out the whole second line, label included, since an
  // absence may be sent without one.
  const t = useText();
  return (
    <View role="status" style={styles.banner}>
      <Image source={Images.MDT_NOTIFY} resizeMode="contain" style={styles.icon} />
      <View style={styles.texts}>
        <TranslatedText tx="DisciplinaryDetailScreen.noAttend" style={whiteTexts.strong} />
        {reason ? (
          <Text style={whiteTexts.text}>
            {t('DisciplinaryDetailScreen.noAttendReason')} {reason}
          </Text>
        ) : null}
      </View>
    </View>
  );
};

/**
 * The texts take the width left by the fixed icon, so a long reason wraps inside the strip.
 */
const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    backgroundColor: Colors.error,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  icon: { height: 24, width: 24 },
  texts: { flex: 1, gap: 2 },
});
