import { updateChatList } from '../../store/actions';
import { store } from '../../store/store';
import { olderChat } from './olderChat';

test('the next doctor on the phone finds no conversation of the former one', () => {
  const lan = { twilio_conv_id: 'CH1', name: 'Lan', last_message_created_at: null };
  const direct = [{ ...lan, unread_count: 1 }];
  store.dispatch(updateChatList({ direct, group: direct, total_unread: 2 }));
  olderChat.forget?.(null);
  expect(Object.values(store.getState().chatReducer.listChat).filter(Boolean)).toEqual([]);
});
