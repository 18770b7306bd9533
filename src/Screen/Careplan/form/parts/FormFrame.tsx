/*
 * Lays out a form screen from top to bottom: a header with a back button and translated title, the
 * scrolling fields, and one main button in a bar that stays put while the fields scroll. The
 * overlay is rendered last, after the bar, so it is drawn over its siblings.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { windowHeight, windowWidth } from '../../../../utils/window';

type Props = {
  tx: TextKey;
  /**
   * A `customStyle` in here has no effect, since the frame sets its own after spreading these
   * props.
   */
  button: ComponentProps<typeof PrimaryButton>;
  children: ReactNode;
  /** Covers the whole screen */
  overlay?: ReactNode;
};

export const FormFrame = ({ tx, button, children, overlay }: Props) => {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t(tx)} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        {children}
      </ScrollView>
      <BottomBar>
        <PrimaryButton {...button} customStyle={styles.button} />
      </BottomBar>
      {overlay}
    </ScreenFrame>
  );
};

/**
 * The space below the last field is a twentieth of the window's height, for example 40 on a window
 * 800 high.
 */
const styles = StyleSheet.create({
  form: { paddingBottom: windowHeight * 0.05 },
  button: { alignSelf: 'center', width: windowWidth - 50 },
});
