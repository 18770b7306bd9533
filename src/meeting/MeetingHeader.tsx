/*
 * Lays out a row with a button to shrink the meeting, the room's name in the middle and a button
 * for the members. The middle is one touch area: pressing the name, the arrow or the `children`
 * below them calls `onOpenRoom`. Without `onOpenMembers` an empty view stands in for the last
 * button.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../Components/buttons/IconButton';
import { Touchable } from '../Components/buttons/Touchable';
import { whiteTexts } from '../Components/texts/whiteTexts';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import { Colors } from '../utils/colors';

type Props = {
  /**
   * While it is undefined the middle stays pressable, with only the arrow and the `children` in
   * it.
   */
  name?: string;
  onShrink: () => void;
  onOpenRoom: () => void;
  /** Where there is a list of them */
  onOpenMembers?: () => void;
  /** Below the name */
  children?: ReactNode;
};

/** The head of a running meeting */
export const MeetingHeader = ({ name, children, ...actions }: Props) => {
  // The icon buttons show no words, so their translated labels are what a screen reader has to go
  // by.
  const t = useText();
  return (
    <View style={styles.header}>
      <IconButton
        icon={Images.ARROW_DOWN}
        label={t('Meeting.shrink')}
        iconStyle={styles.icon}
        onPress={actions.onShrink}
      />
      <Touchable onPress={actions.onOpenRoom} style={styles.room}>
        <View style={styles.nameRow}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Image source={Images.NEXT} resizeMode="contain" style={styles.arrow} />
        </View>
        {children}
      </Touchable>
      {actions.onOpenMembers ? (
        <IconButton
          icon={Images.USERS_TWO}
          label={t('common.participant')}
          iconStyle={styles.icon}
          onPress={actions.onOpenMembers}
        />
      ) : (
        <View style={styles.end} />
      )}
    </View>
  );
};

/**
 * `end` keeps some width on the right, so that the name doesn't shift to that edge when there is
 * no members button. A long name shrinks and is cut to one line, which leaves the arrow in view.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 12,
  },
  end: { width: 24 },
  icon: { tintColor: Colors.white },
  room: { alignItems: 'center', flex: 1, justifyContent: 'center', minHeight: 44 },
  nameRow: { alignItems: 'center', flexDirection: 'row', gap: 6, maxWidth: '100%' },
  name: { ...whiteTexts.heading, flexShrink: 1 },
  arrow: { height: 12, tintColor: Colors.white, width: 12 },
});
