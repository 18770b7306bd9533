import { updateChatList, updateTokenTwilio } from '../../store/actions';
import { store } from '../../store/store';
import { olderChat } from './olderChat';

test('the next doctor on the phone finds no conversation of the former one, nor his token', () => {
  const lan = { twilio_conv_id: 'CH1', name: 'Lan', last_message_created_at: null };
  const direct = [{ ...lan, unread_count: 1 }];
  store.dispatch(updateChatList({ direct, group: direct, total_unread: 2 }));
  store.dispatch(updateTokenTwilio({ tokenTwilio: 'his' }));
  olderChat.forget?.(null);
  expect(store.getState().chatReducer.tokenTwilio).toBe('');
  expect(Object.values(store.getState().chatReducer.listChat).filter(Boolean)).toEqual([]);
});
