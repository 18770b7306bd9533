/*
 * A centred panel with a title, one sentence and a button; the caller chooses what the sentence
 * ends with and what the button opens.
 */
import { StyleSheet, View } from 'react-native';
import { IconTextButton } from '../../../../Components/buttons/IconTextButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';

/**
 * `what` is a text key, translated here and joined directly to the lead-in. No space is put
 * between the two, so it has to come from the translations.
 */
type Props = { what: TextKey; onOpen: () => void };

/** Nobody else is there yet: the doctor may read what the meeting is about. */
export const AlonePanel = ({ what, onOpen }: Props) => {
  const t = useText();
  return (
    <View style={styles.panel}>
      <TranslatedText tx="TwilioWebRTC.onlyDoctor" style={styles.title} />
      <TranslatedText text={t('TwilioWebRTC.canSee') + t(what)} style={styles.text} />
      <IconTextButton icon={Images.WATCH} tx="TwilioWebRTC.see" onPress={onOpen} />
    </View>
  );
};

/**
 * flex: 1 lets the panel fill the stage, which is what centres it vertically.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, gap: 16, justifyContent: 'center', padding: 32 },
  title: { ...whiteTexts.title, textAlign: 'center' },
  text: { ...whiteTexts.text, textAlign: 'center' },
});
