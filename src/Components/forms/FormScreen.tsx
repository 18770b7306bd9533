import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { BottomBar } from '../buttons/BottomBar';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { LoadingOverlay } from '../frame/LoadingOverlay';
import { ScreenFrame } from '../frame/ScreenFrame';
import { HeaderCustom } from '../headers/HeaderCustom';
import { FailureLine } from './FailureLine';
import { FormScroll } from './FormScroll';
import type { FormScrollProps } from './formScrollProps';

type Props = {
  tx: TextKey;
  titleSize?: number;
  /** Below the title, the name of a patient for one */
  subTitle?: string;
  /** Beside the title */
  RightComponents?: ReactNode;
  /** Takes the place of the white one. */
  header?: ReactNode;
  /** At the foot of the screen; a form without one has its button among the fields. */
  button?: ComponentProps<typeof PrimaryButton>;
  /** Shares its row */
  besideButton?: ReactNode;
  isSaving?: boolean;
  /** Nobody knows whether the last save has arrived. */
  isLost?: boolean;
  /** What it says then */
  lostTx?: TextKey;
  refreshControl?: FormScrollProps['refreshControl'];
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A screen to fill in, see `useForm`. */
export const FormScreen = ({
  tx,
  titleSize,
  subTitle,
  RightComponents,
  header,
  button,
  besideButton,
  isSaving,
  isLost,
  lostTx = 'common.maybeUnsaved',
  refreshControl,
  contentStyle,
  children,
}: Props) => {
  const t = useText();
  return (
    <ScreenFrame>
      {header ?? (
        <HeaderCustom
          showBack
          title={t(tx)}
          fontSizeTitle={titleSize}
          subTitle={subTitle}
          RightComponents={RightComponents}
        />
      )}
      <FormScroll refreshControl={refreshControl} contentStyle={[styles.fields, contentStyle]}>
        {children}
      </FormScroll>
      {isLost ? <FailureLine tx={lostTx} style={[styles.lost, button && styles.above]} /> : null}
      {button ? (
        <BottomBar>
          <View style={styles.buttons}>
            {besideButton}
            <PrimaryButton
              // A new key for a new label: a second tap on "Next" must not press the "Save" that
              // takes its place.
              key={button.tx}
              {...button}
              disabled={isSaving || button.disabled}
              customStyle={[styles.button, button.customStyle]}
            />
          </View>
        </BottomBar>
      ) : null}
      {isSaving ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  fields: { gap: 20, padding: 16, paddingBottom: 32 },
  lost: { padding: 16 },
  above: { paddingBottom: 0 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
