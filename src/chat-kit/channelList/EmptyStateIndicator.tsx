/*
 * Fills an empty list with a large icon and two lines that invite the doctor to write.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useAppWidth } from '../../utils/useAppWidth';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { kitText } from '../texts/kitText';

/** For a doctor who has no channels yet */
export const EmptyStateIndicator = () => {
  // The icon is a third of this width, about 132 for 400, so it grows with the app's window.
  const width = useAppWidth();
  return (
    <View style={styles.panel}>
      <Icon
        name="MessageIcon"
        width={width * 0.33}
        height={width * 0.33}
        pathFill={colors.grey_gainsboro}
      />
      <Text style={styles.title}>{kitText("Let's start chatting!")}</Text>
      <Text style={styles.details}>
        {kitText('How about sending your first message to a friend?')}
      </Text>
    </View>
  );
};

/**
 * `flex: 1` can centre the panel because the list's content grows to the full height.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingVertical: 120 },
  title: { ...chatTexts.reading, paddingBottom: 8, paddingTop: 16 },
  details: { ...chatTexts.quiet, textAlign: 'center', width: '66%' },
});
