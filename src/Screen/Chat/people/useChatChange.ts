import { useMutation } from '@tanstack/react-query';
import type { TextKey } from '../../../i18n/textKey';
import type { ChatRequestError } from '../../../platform/chat/records';
import { showAlert } from '../../../utils/showAlert';

/** Something that only the chat service can do: it is done when the service says so, or the doctor hears why not. */
export const useChatChange = <Value = void>(
  run: (value: Value) => Promise<unknown>,
  failureText: TextKey = 'Channel.notChanged',
) =>
  useMutation({
    mutationFn: run,
    onError: (failure) =>
      showAlert((failure as ChatRequestError).response ? failureText : 'utils.alertConnection'),
  });
