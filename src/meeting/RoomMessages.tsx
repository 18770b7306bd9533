import type { LegendListRef } from '@legendapp/list/react-native';
import { type ComponentProps, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { RowList } from '../Components/lists/RowList';
import type { RoomMessage } from '../platform/videoRooms/records';

type List = ComponentProps<typeof RowList<RoomMessage>>;

type Props = Pick<List, 'renderRow' | 'alignItemsAtEnd' | 'contentStyle'> & {
  messages: RoomMessage[];
};

const keyOf = ({ messageId }: RoomMessage) => messageId;

/**
 * What is written in a room. The newest message, at the bottom, stays in sight until the doctor
 * scrolls back, and comes back when he writes one himself.
 */
export const RoomMessages = ({ messages, ...rows }: Props) => {
  const list = useRef<LegendListRef>(null);
  const lastOwn = messages.findLast(({ sender }) => sender?.isLocal)?.messageId;
  useEffect(() => {
    if (lastOwn) void list.current?.scrollToEnd({ animated: false });
  }, [lastOwn]);
  return (
    <View role="log" style={{ flex: 1 }}>
      <RowList
        ref={list}
        rows={messages}
        keyExtractor={keyOf}
        initialScrollAtEnd
        maintainScrollAtEnd
        maintainScrollAtEndThreshold={0.3}
        {...rows}
      />
    </View>
  );
};
