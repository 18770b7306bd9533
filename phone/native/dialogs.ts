/*
 * Turns the app's alerts into `Dialog` views on the screen, with buttons that a test can touch.
 * Android and iOS describe their buttons differently, so each manager first brings them to a label
 * and a `press`, and `show` does the rest. A touch closes the dialog and sends the app the key of
 * its button.
 */
import type { View } from '../Screen.ts';
import type { NativeHost } from './records.ts';

type AndroidAlert = {
  title?: string;
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
};
type IosAlert = { title?: string; message?: string; buttons?: Record<string, string>[] };

type Button = { label: string; press: () => void };

const ANDROID_BUTTONS = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };

/** React Native's `Alert`: the system's own dialog, above the app */
export const dialogs = ({ phone, screen }: NativeHost) => {
  const show = (texts: (string | undefined)[], buttons: Button[]) => {
    const dialog: View = {
      view: 'Dialog',
      props: { text: texts.filter(Boolean).join(' ') },
      children: buttons.map(({ label, press }) => ({
        view: 'Button',
        props: { text: label, onClick: true },
        children: [],
        // Closed before the app is told, so that a dialog opened by the answer finds this one
        // gone.
        touch() {
          screen.dialogs.splice(screen.dialogs.indexOf(dialog), 1);
          press();
        },
      })),
    };
    screen.dialogs.push(dialog);
  };
  return {
    DialogManagerAndroid: {
      getConstants: () => ({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        ...ANDROID_BUTTONS,
      }),
      // Buttons without a text are left out. Touching the one from `buttonPositive` calls
      // `answer('buttonClicked', -1)`.
      showAlert(alert: AndroidAlert, _fail: unknown, answer: (act: string, key: number) => void) {
        const buttons = Object.entries(ANDROID_BUTTONS).flatMap(([name, key]) => {
          const label = alert[name as keyof typeof ANDROID_BUTTONS];
          return label ? [{ label, press: () => answer('buttonClicked', key) }] : [];
        });
        // Android has one at a time, and none while another app is in front.
        if (!phone.isInFront) return;
        // A dialog replaced here goes without an answer to the app.
        screen.dialogs.length = 0;
        show([alert.title, alert.message], buttons);
      },
    },
    AlertManager: {
      alertWithArgs(alert: IosAlert, answer: (key: string, text: string) => void) {
        // Each button is an object of key and label: for `[{ '0': 'Huỷ' }, { '1': 'OK' }]` a touch
        // on OK answers with `'1'`. New dialogs are added to those already open.
        const entries = (alert.buttons ?? []).flatMap((button) => Object.entries(button));
        const buttons = entries.map(([key, label]) => ({ label, press: () => answer(key, '') }));
        show([alert.title, alert.message], buttons);
      },
    },
  };
};
