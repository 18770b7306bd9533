import { use } from 'react';
import { View } from 'react-native';
import { TargetContext } from '../channel/TargetContext';
import { Message } from '../message/Message';
import { useTheme } from '../root/theme';
import { DayLabel } from './DayLabel';
import { InlineUnreadIndicator } from './InlineUnreadIndicator';
import type { MessageRow } from './messageRows';

type Props = { row: MessageRow; isGroup: boolean };

/** A message with what stands before it */
export const Row = ({ row, isGroup }: Props) => {
  const { colors } = useTheme().theme;
  const isTargeted = use(TargetContext).id === row.message.id;
  return (
    <>
      {row.dateSeparator ? <DayLabel day={row.dateSeparator} /> : null}
      {row.isFirstUnread ? <InlineUnreadIndicator /> : null}
      <View style={isTargeted && { backgroundColor: colors.targetedMessageBackground }}>
        <Message row={row} isGroup={isGroup} />
      </View>
    </>
  );
};
