/*
 * Shows a text that wasn't sent, so that the doctor can still select parts of it or copy the whole
 * with the button. It keeps no state of its own.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { copyText } from '../../../../utils/copyText';

/** What the doctor was writing when its post was deleted. */
export const UnsentText = ({ text }: { text: string }) => (
  <>
    <TranslatedText tx="Forum.notSent" style={textStyles.strong} />
    <ScrollView style={styles.text}>
      <Text selectable style={textStyles.text}>
        {text}
      </Text>
    </ScrollView>
    <TextButton
      tx="Forum.copyText"
      onPress={() => void copyText(text)}
      style={{ alignSelf: 'flex-start' }}
    />
  </>
);

/**
 * A scroll view grows into free space by default. With `flexGrow: 0` a short text takes only the
 * height it needs, and a long one scrolls within 240.
 */
const styles = StyleSheet.create({
  text: { flexGrow: 0, maxHeight: 240 },
});
