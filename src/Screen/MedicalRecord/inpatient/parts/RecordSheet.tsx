/*
 * Draws a bottom sheet with a fixed head and content that scrolls below it. The caller owns the
 * visible flag, and the sheet combines it with the focus of the screen it belongs to. It therefore
 * has to be rendered inside a screen of the navigator, as useIsFocused requires.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';

type Props = {
  title: string;
  /** Whose record it is, where that doesn't stand in the sheet itself */
  patient?: string;
  visible: boolean;
  onClose: () => void;
  action?: { label: string; onPress?: () => void };
  children: ReactNode;
};

/**
 * Without an onPress the button stays in its place but is disabled, so an action can be shown
 * before it is possible.
 */
const HeadButton = ({ label, onPress }: { label: string; onPress?: () => void }) => (
  <TextButton text={label} disabled={!onPress} onPress={onPress} style={styles.button} />
);

/** A tall sheet over a record. It makes way for a screen opened from it and is there again after. */
export const RecordSheet = ({ title, patient, visible, onClose, action, children }: Props) => {
  // Losing the focus hides the sheet without calling onClose. The caller's flag stays true, and
  // that is what brings the sheet back on return.
  const isFocused = useIsFocused();
  return (
    <BottomSheet
      visible={visible && isFocused}
      onClose={onClose}
      label={title}
      ownScroll
      style={styles.sheet}
    >
      <View style={styles.head}>
        <HeadButton label="Đóng" onPress={onClose} />
        <View style={styles.titles}>
          <Text role="heading" numberOfLines={1} style={[textStyles.heading, styles.title]}>
            {title}
          </Text>
          {patient ? (
            <Text numberOfLines={1} style={[textStyles.quiet, styles.title]}>
              {patient}
            </Text>
          ) : null}
        </View>
        {action ? <HeadButton {...action} /> : <View style={styles.button} />}
      </View>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
    </BottomSheet>
  );
};

/**
 * The empty view that stands in for a missing action has the button's least width of 80, which
 * keeps the title in the middle.
 */
const styles = StyleSheet.create({
  sheet: { height: '85%', paddingTop: 4 },
  head: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
    paddingHorizontal: 8,
  },
  button: { marginHorizontal: 0, minWidth: 80 },
  titles: { flex: 1 },
  title: { textAlign: 'center' },
  content: { gap: 12, padding: 16 },
});
