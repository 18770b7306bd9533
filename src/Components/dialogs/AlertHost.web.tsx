/*
 * Draws the first alert of a shared queue as a modal. Pressing a button or dismissing the modal
 * removes that alert by its id, the store then renders this again, and the next one in the queue
 * moves up. The id is also the modal's key, so each alert gets a fresh modal instead of inheriting
 * the state of the one before.
 */
import { type AlertButton, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { alertQueue } from '../../utils/alertQueue';
import { Colors, getColor } from '../../utils/colors';
import { TextButton } from '../buttons/TextButton';
import { textStyles } from '../texts/textStyles';
import { Modal } from './Modal';

/**
 * A fixed id is enough to tie the message to the dialog, because only one alert is drawn at a
 * time.
 */
const MESSAGE = 'alert-message';

/** Shows what `alert` asks for in the browser, one alert at a time. */
export const AlertHost = () => {
  const shown = useStore(alertQueue)[0];
  if (!shown) return null;

  const { id, title, message, options } = shown;
  // Without buttons of its own an alert gets an OK that merely closes it.
  const buttons: AlertButton[] = shown.buttons.length > 0 ? shown.buttons : [{ text: 'OK' }];
  const label = title || message || '';
  // Removes the alert before the button's handler runs, so it is gone even if that handler throws.
  const close = (button?: AlertButton) => {
    alertQueue.remove(id);
    button?.onPress?.();
  };
  // Only an explicit false blocks this; with no options an alert can be dismissed. It counts as a
  // press on the cancel button, and where there is none the alert closes without running a
  // handler.
  const dismiss = () => {
    if (options?.cancelable === false) return;
    close(buttons.find((button) => button.style === 'cancel'));
  };

  return (
    <Modal
      key={id}
      transparent
      label={label}
      role="alertdialog"
      aria-describedby={message ? MESSAGE : undefined}
      onRequestClose={dismiss}
    >
      <View style={styles.backdrop}>
        <View style={styles.box}>
          {title ? <Text style={textStyles.title}>{title}</Text> : null}
          {message ? (
            <ScrollView style={styles.message}>
              <Text id={MESSAGE} style={textStyles.text}>
                {message}
              </Text>
            </ScrollView>
          ) : null}
          <View style={styles.buttons}>
            {buttons.map((button) => (
              <TextButton
                key={button.text}
                text={button.text}
                color={button.style === 'destructive' ? getColor('danger') : undefined}
                onPress={() => close(button)}
              />
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'center',
    backgroundColor: Colors.backdrop,
    flex: 1,
    justifyContent: 'center',
    padding: 24,
  },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 14,
    gap: 8,
    maxHeight: '100%',
    maxWidth: 360,
    padding: 20,
    width: '100%',
  },
  message: { flexGrow: 0 },
  buttons: { columnGap: 32, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
});
