/*
 * Lays out a question over the room: a heading, a part that can scroll, and one or two buttons. It
 * keeps no state; the callers hold the visibility and whatever is chosen in the children.
 * isIncomplete blocks just the second button, so the dialog can be closed even before a choice is
 * made.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

export type RoomDialogProps = {
  /**
   * Stays with the caller: a press on a button calls back but doesn't hide the dialog by itself.
   */
  visible: boolean;
  /** Also what the first button does */
  onClose: () => void;
  /** Without it, or its label, there is only the first button. */
  onConfirm?: () => void;
  /**
   * Drawn in one colour through tintColor, so it should be an icon on a transparent ground; a
   * photo would become a filled square.
   */
  picture?: ImageSourcePropType;
  /**
   * Also the label of the whole dialog for screen readers.
   */
  title: string;
  /**
   * If there are no children either, the scrolling part is left out, and with it the gap it would
   * cause.
   */
  text?: string;
  /**
   * Required, as the first button is drawn in any case; alone, it takes the full width.
   */
  closeLabel: string;
  confirmLabel?: string;
  /** Something has to be chosen first. */
  isIncomplete?: boolean;
  /** Marks the button in red, because it ends or leaves something. */
  isFinal?: boolean;
  /** Opens without a tap of the doctor, at any moment. */
  comesUnasked?: boolean;
  /**
   * Stand below the text and scroll together with it.
   */
  children?: ReactNode;
};

/** A question over the conference room. */
export const RoomDialog = ({
  visible,
  onClose,
  onConfirm,
  title,
  text,
  ...more
}: RoomDialogProps) => (
  <DialogBox
    visible={visible}
    onClose={onClose}
    label={title}
    role="alertdialog"
    ownScroll
    comesUnasked={more.comesUnasked}
    style={styles.box}
  >
    <View style={styles.heading}>
      {more.picture ? <Image source={more.picture} style={styles.picture} /> : null}
      <TranslatedText role="heading" text={title} style={styles.title} />
    </View>
    {text || more.children ? (
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {text ? <TranslatedText text={text} style={roomTexts.quiet} /> : null}
        {more.children}
      </ScrollView>
    ) : null}
    <View style={styles.buttons}>
      <PrimaryButton
        text={more.closeLabel}
        onPress={onClose}
        customStyle={[styles.button, styles.close]}
      />
      {onConfirm && more.confirmLabel ? (
        <PrimaryButton
          text={more.confirmLabel}
          onPress={onConfirm}
          disabled={more.isIncomplete}
          customStyle={[styles.button, more.isFinal ? styles.final : styles.confirm]}
        />
      ) : null}
    </View>
  </DialogBox>
);

/**
 * The scrolling part takes the height of its content but may shrink. A long text therefore scrolls
 * inside the box, while the heading and the buttons stay in sight.
 */
const styles = StyleSheet.create({
  box: { backgroundColor: roomColors.surface, gap: 16 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16 },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  picture: { height: 22, tintColor: roomColors.text, width: 22 },
  title: { ...roomTexts.title, flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { alignSelf: 'auto', flex: 1 },
  close: { backgroundColor: roomColors.raised },
  confirm: { backgroundColor: roomColors.primary },
  final: { backgroundColor: roomColors.error },
});
