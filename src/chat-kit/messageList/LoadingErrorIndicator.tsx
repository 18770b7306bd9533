/*
 * Fills its place with an error text that is a button as a whole. The list's type chooses the
 * text, and for channels an arrow is added, which screen readers skip.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { kitText } from '../texts/kitText';

/**
 * The keys also define which list types are accepted: a new one needs no more than its text here.
 * `as const` keeps the exact wording in the type that kitText receives.
 */
const texts = {
  channel: 'Error loading channel list...',
  message: 'Error loading messages for this channel...',
} as const;

type Props = { listType: keyof typeof texts; retry: () => void };

/** Says that a list couldn't be loaded; a touch tries it again. */
export const LoadingErrorIndicator = ({ listType, retry }: Props) => (
  <Pressable role="button" onPress={retry} style={styles.panel}>
    <Text style={styles.text}>{kitText(texts[listType])}</Text>
    {listType === 'channel' ? (
      <Text aria-hidden style={chatTexts.huge}>
        ⟳
      </Text>
    ) : null}
  </Pressable>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, justifyContent: 'center', width: '100%' },
  text: { ...chatTexts.strong, color: colors.accent_red, marginTop: 20 },
});
