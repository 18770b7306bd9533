/*
 * Gives a function that opens a circle's chat. The channel is looked up beforehand, by the id of
 * the older conversation, so a press can decide at once from what is known by then. It prefers the
 * channel, falls back to the older conversation and shows an alert if there is neither.
 */
import type { Circle } from '../../../api/records/circles';
import { request } from '../../../api/request';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useText } from '../../../i18n/useText';
import { navigateToChannel } from '../../../navigation/navigateToChannel';
import { navigate } from '../../../navigation/navigationService';
import { useAppSelector } from '../../../store/store';
import { alert } from '../../../utils/alert';
import { showToast } from '../../../utils/showToast';

const STARTING = 'Chức năng mã hoá Chat chưa sẵn sàng! Vui lòng đợi trong giây lát.';
const NOT_STARTED =
  'Không thể giải mã hoặc mã hoá Chat! Vui lòng kiểm tra kết nối trước khi thử lại.';

/** Opens the circle's encrypted chat, or the older one where it hasn't moved yet. */
export const useCircleChat = ({ name, twilio_conversation: older }: Circle) => {
  const t = useText();
  const { ethree, loading } = useAppSelector((state) => state.EThreeReducer);
  const { data: channel } = useScreenQuery({
    queryKey: ['circle_chat', older?.twilio_conv_id],
    // A query function must not resolve to undefined, so a missing channel becomes null.
    queryFn: async () => (await request().getChatChannel(older?.twilio_conv_id ?? '')).data ?? null,
    enabled: !!older,
  });

  return () => {
    // Checked before either kind of chat, so the older one doesn't open without `ethree` either.
    // `loading` only selects which message is shown.
    if (!ethree) {
      if (loading) showToast(true, 'success', 'Thông báo', STARTING, 1000);
      else showToast(true, 'success', 'Thông báo', NOT_STARTED);
    } else if (channel && 'channel_id' in channel && channel.channel_id)
      navigateToChannel(channel.channel_id);
    else if (older)
      navigate('TwilioChatRoom', { channelId: older.twilio_conv_id, channelName: older.name });
    else alert(t('common.alert'), `${t('CircleDetail.noCircleRoom')} "${name}"`);
  };
};
