/*
 * Builds the rows of a details list from one shared line of icon, text and something at the right
 * end. DetailLink makes the whole line pressable and puts an arrow at its end, while DetailSwitch
 * leaves the line itself inert and puts a switch there. Both keep their own props and pass the
 * remaining icon and text key on to Line.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { AppSwitch } from '../../../../Components/forms/AppSwitch';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { Icon, type IconName } from '../../../../chat-kit/icons/Icon';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';

type Row = { icon: IconName; tx: TextKey };

const Line = ({ icon, tx, children }: Row & { children?: ReactNode }) => {
  const t = useText();
  return (
    <View style={[styles.row, { borderBottomColor: colors.border }]}>
      <Icon name={icon} pathFill={colors.grey} />
      <Text style={styles.text}>{t(tx)}</Text>
      {children}
    </View>
  );
};

/** A row of a conversation's details that leads on */
export const DetailLink = ({ onPress, isAction, ...row }: Row & LinkProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => pressed && { backgroundColor: colors.white_smoke }}
  >
    <Line {...row}>{isAction ? null : <Icon name="GoForward" pathOpacity={0.5} />}</Line>
  </Pressable>
);

/**
 * Without isAction the row ends in an arrow; with it the right end stays empty, and a press calls
 * onPress all the same.
 */
type LinkProps = {
  onPress: () => void;
  /** It does something here and opens nothing. */
  isAction?: boolean;
};

/**
 * The switch shows isOn and keeps no state of its own, so the caller has to change isOn after
 * onSwitch. While isBusy it takes no touch.
 */
type SwitchProps = { isOn: boolean; isBusy?: boolean; onSwitch: () => void };

export const DetailSwitch = ({ isOn, isBusy, onSwitch, ...row }: Row & SwitchProps) => {
  const t = useText();
  return (
    <Line {...row}>
      <AppSwitch aria-label={t(row.tx)} value={isOn} disabled={isBusy} onValueChange={onSwitch} />
    </Line>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
  },
  text: { ...chatTexts.text, flex: 1 },
});
