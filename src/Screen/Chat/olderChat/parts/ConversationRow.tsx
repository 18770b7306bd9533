/*
 * Lays out one conversation as a pressable row of picture, name and unread badge. The caller
 * supplies the picture and the action, so rows for groups and for colleagues can share the look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { badgeText } from '../../../../utils/counts';
import { FontPicker } from '../../../../utils/FontPicker';

/**
 * With unread at 0 the name keeps its normal weight and no badge is drawn.
 */
type Props = { picture: ReactNode; name: string; unread: number; onPress: () => void };

/** A line of the list; what hasn't been read stands out. */
export const ConversationRow = ({ picture, name, unread, onPress }: Props) => (
  <PressableRow onPress={onPress}>
    {picture}
    <Text numberOfLines={1} style={[styles.name, unread > 0 && styles.unread]}>
      {name}
    </Text>
    {unread > 0 ? (
      <View style={styles.badge}>
        <Text style={textStyles.badge}>{badgeText(unread)}</Text>
      </View>
    ) : null}
  </PressableRow>
);

/**
 * The name takes the free width and pushes the badge to the edge. At least 24 wide with a radius
 * of 12, the badge is a circle for short counts and stretches for longer ones.
 */
const styles = StyleSheet.create({
  name: { ...textStyles.reading, flex: 1 },
  unread: { fontFamily: FontPicker.bold },
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.error,
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    minWidth: 24,
    paddingHorizontal: 4,
  },
});
