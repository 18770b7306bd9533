import { SpokenText } from '../../Components/texts/SpokenText';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { userName } from '../texts/userName';

type Props = { message: ChatMessage; isOwn: boolean };

/** Says who is speaking before the message is read aloud; the eye has its place and its colour. */
export const SenderName = ({ message: { user }, isOwn }: Props) => {
  const t = useText();
  return <SpokenText text={`${isOwn ? t('common.you') : userName(user)}:`} />;
};
