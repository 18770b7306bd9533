import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ChatClient } from '../../platform/chat/ChatClient';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { useChannelPreviewDisplayName } from './displayName';

const [lan, khoi] = [
  { id: '7', name: 'Phạm Thị Ngọc Lan' },
  { id: '46', name: 'Vương Đăng Khôi' },
];

test('a stranger’s group that is called like her ward’s, or like a colleague, says whose it is', () => {
  const client = new ChatClient(() => '');
  const context = { client } as ChatContextValue;
  const wrapper = ({ children }: PropsWithChildren) => (
    <ChatContext value={context}>{children}</ChatContext>
  );
  const group = (id: string, name: string, created_by = khoi) => {
    const channel = client.channel('messaging', id);
    Object.assign(channel.data, { name, created_by });
    return channel;
  };
  const direct = client.channel('messaging', '!members-lan');
  direct.state.members = { '7': { user_id: '7', user: lan } } as never;

  const groups = [
    group('ward', 'Khoa Nội tiết', lan),
    group('same', 'Khoa Nội tiết'),
    group('blanks', 'Khoa  Nội tiết\u200b.'),
    group('cyrillic', 'Khоa Nội tiết'),
    group('colleague', 'Phạm Thị Ngọc Lan'),
    group('other', 'Trực đêm'),
  ];
  const names = groups.map(
    (one) => renderHook(() => useChannelPreviewDisplayName(one), { wrapper }).result.current,
  );
  expect(names).toEqual([
    'Phạm Thị Ngọc Lan • Khoa Nội tiết',
    'Vương Đăng Khôi • Khoa Nội tiết',
    'Vương Đăng Khôi • Khoa  Nội tiết\u200b.',
    'Vương Đăng Khôi • Khоa Nội tiết',
    'Vương Đăng Khôi • Phạm Thị Ngọc Lan',
    'Trực đêm',
  ]);
});
