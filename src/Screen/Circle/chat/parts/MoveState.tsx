/*
 * Lays out one stage of a chat's move: a picture or spinner, a title with optional text, further
 * content, and a bar of buttons at the bottom. It holds no state; the caller swaps its props as
 * the move goes on. Without `next` the whole bar is missing, including the button that goes back,
 * which suits a stage where there is nothing to do but wait.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ColorValue,
  Image,
  type ImageSourcePropType,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';

type Props = {
  /** A spinner while there is none */
  picture?: ImageSourcePropType;
  /**
   * Has an effect only together with `picture`; the spinner has its own colour.
   */
  tintColor?: ColorValue;
  /**
   * Title and text sit in a `status` region, so that screen readers can announce a new stage.
   */
  title: TextKey;
  text?: TextKey;
  /**
   * Placed below the texts and outside the `status` region.
   */
  children?: ReactNode;
  /** What can be done now, beside going back */
  next?: { tx: TextKey; onPress: () => void };
};

/** How far the move of a chat is. */
export const MoveState = ({ picture, tintColor, title, text, children, next }: Props) => {
  const { goBack } = useOwnScreen();
  return (
    <>
      <ScrollView contentContainerStyle={styles.body}>
        {picture ? (
          <Image source={picture} tintColor={tintColor} style={styles.picture} />
        ) : (
          <ActivityIndicator size="large" color={Colors.blue_primary} style={styles.picture} />
        )}
        <View role="status" style={styles.texts}>
          <TranslatedText tx={title} style={styles.title} />
          {text ? <TranslatedText tx={text} style={styles.text} /> : null}
        </View>
        {children}
      </ScrollView>
      {next ? (
        <BottomBar>
          <View style={styles.buttons}>
            <PrimaryButton {...next} />
            <OutlinedButton tx="Channel.done" onPress={goBack} />
          </View>
        </BottomBar>
      ) : null}
    </>
  );
};

/**
 * `flexGrow` lets short content sit in the middle of the screen while longer content can still
 * scroll. Spinner and picture share one size, so the texts don't shift when one takes the other's
 * place.
 */
const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    flexGrow: 1,
    gap: 24,
    justifyContent: 'center',
    padding: 24,
  },
  picture: { height: 64, width: 64 },
  texts: { gap: 8 },
  title: { ...textStyles.title, lineHeight: 26, textAlign: 'center' },
  text: { ...textStyles.reading, color: Colors.gray_500, textAlign: 'center' },
  buttons: { gap: 12 },
});
