import { useMutation } from '@tanstack/react-query';
import { limitReached } from '../../../api/limitReached';
import { lateNews } from '../../../Components/forms/lateNews';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatRequestError } from '../../../platform/chat/records';

/**
 * For what may be done twice: after a lost answer it is asked for once more. A doctor who is told to try
 * again would find his switch turned already, and turn it back.
 */
export const repeatable =
  <Value = void>(run: (value: Value) => Promise<unknown>) =>
  (value: Value) =>
    run(value).catch((failure: ChatRequestError) => {
      if (failure.response) throw failure;
      return run(value);
    });

/**
 * Something that only the chat service can do: it is done when the service says so, or the doctor hears
 * why not. Above a patient's page he would take that for his entries there, so it says that it is about
 * the chat.
 */
export const useChatChange = <Value = void>(
  run: (value: Value) => Promise<unknown>,
  failureText: TextKey = 'Channel.notChanged',
) => {
  const screen = useOwnScreen();
  return useMutation({
    mutationFn: run,
    onMutate: () => lateNews({ matter: 'CustomTabbar.chat' }, screen),
    onError: (failure, _, late) => {
      const text = (failure as ChatRequestError).response ? failureText : 'utils.alertConnection';
      const reason = limitReached(failure);
      late?.alert(translate(text) + (reason ? `\n${translate(reason)}` : ''));
    },
  });
};
