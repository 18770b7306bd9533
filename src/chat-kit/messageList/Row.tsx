import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../base/theme';
import { TargetContext } from '../channel/TargetContext';
import { Message } from '../message/Message';
import type { MessageRow } from '../message/messageRows';
import { DayLabel } from './DayLabel';
import { InlineNotice } from './InlineNotice';

/** In points. With a poor guess, a list is laid out several times before it shows. */
export const USUAL_HEIGHT = 85;

type Props = {
  row: MessageRow;
  isGroup: boolean;
  /** Some may be missing before it. */
  isAfterGap?: boolean;
};

/** A message with what stands before it */
export const Row = ({ row, isGroup, isAfterGap }: Props) => {
  const isTargeted = use(TargetContext).id === row.message.id;
  return (
    <>
      {isTargeted ? (
        <View
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.targetedMessageBackground }]}
        />
      ) : null}
      {row.dateSeparator ? <DayLabel day={row.dateSeparator} /> : null}
      {isAfterGap ? <InlineNotice tx="Channel.missingMessages" /> : null}
      {row.isFirstUnread ? <InlineNotice tx="Channel.unreadMessages" /> : null}
      <Message row={row} isGroup={isGroup} />
    </>
  );
};
