import { setStringAsync } from 'expo-clipboard';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';

/** What the doctor was writing when its post was deleted. */
export const UnsentText = ({ text }: { text: string }) => (
  <>
    <TranslatedText tx="Forum.notSent" style={textStyles.strong} />
    <ScrollView style={styles.text}>
      <Text selectable style={textStyles.text}>
        {text}
      </Text>
    </ScrollView>
    <Pressable role="button" onPress={() => void setStringAsync(text)} style={styles.copy}>
      <TranslatedText tx="Forum.copyText" style={textStyles.link} />
    </Pressable>
  </>
);

const styles = StyleSheet.create({
  text: { flexGrow: 0, maxHeight: 240 },
  copy: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
});
