import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { TargetContext } from '../channel/TargetContext';
import { Message } from '../message/Message';
import { colors } from '../root/theme';
import { DayLabel } from './DayLabel';
import { InlineUnreadIndicator } from './InlineUnreadIndicator';
import type { MessageRow } from './messageRows';

type Props = { row: MessageRow; isGroup: boolean };

/** A message with what stands before it */
export const Row = ({ row, isGroup }: Props) => {
  const isTargeted = use(TargetContext).id === row.message.id;
  return (
    <>
      {isTargeted ? (
        <View
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.targetedMessageBackground }]}
        />
      ) : null}
      {row.dateSeparator ? <DayLabel day={row.dateSeparator} /> : null}
      {row.isFirstUnread ? <InlineUnreadIndicator /> : null}
      <Message row={row} isGroup={isGroup} />
    </>
  );
};
