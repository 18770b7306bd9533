/*
 * Shows the move of a circle's older chat as one of four states: moving, done, members left
 * behind, or failed. `useChatMigration` starts the move when the screen mounts and returns flags,
 * data and two callbacks; `MigrationState` turns these into a `MoveState` with a fitting button.
 * Pressing retry or continue starts another move, which brings the spinner back.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import type { CircleParams } from '../routes';
import { MembersLeftBehind } from './parts/MembersLeftBehind';
import { MoveState } from './parts/MoveState';
import { useChatMigration } from './useChatMigration';

/** The owner moves his circle's older chat to the encrypted one. */
export default function CircleChatMigration() {
  const t = useText();
  const { CircleDetails } = useRoute<RouteProp<CircleParams, 'CircleChatMigration'>>().params;
  const migration = useChatMigration(CircleDetails);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Channel.migrate')} />
      <MigrationState {...migration} />
    </ScreenFrame>
  );
}

type Props = ReturnType<typeof useChatMigration>;

/**
 * The order of the checks matters: `reason` has a value even during a move or after a success, so
 * failure can only be what remains at the end.
 */
const MigrationState = ({ isMoving, channelId, leftBehind, reason, retry, goOn }: Props) => {
  const { replace } = useOwnScreen();

  if (isMoving) return <MoveState title="Channel.convertingChatV2" />;
  if (channelId)
    return (
      <MoveState
        picture={Images.TICK}
        title="Channel.success"
        next={{
          tx: 'Channel.accessNewVersion',
          // Replaces this screen, so going back from the chat doesn't return to a finished move.
          onPress: () => replace('ChannelScreen', { channelId }),
        }}
      />
    );
  if (leftBehind)
    return (
      <MoveState
        picture={Images.MDT_NOTIFY}
        tintColor={Colors.warning_50}
        title="Channel.cannotConvert"
        next={{ tx: 'Channel.continueConverting', onPress: goOn }}
      >
        <MembersLeftBehind members={leftBehind} />
      </MoveState>
    );
  // Also reached without any request, when the user isn't the owner or the circle has no older
  // conversation; retry then sends nothing.
  return (
    <MoveState
      picture={Images.DELETE_CIRCLE}
      title="Channel.transitionFailed"
      text={reason}
      next={{ tx: 'Channel.retry', onPress: retry }}
    />
  );
};
