/*
 * Puts a circle's page together as one paged list: the sections about the circle and the member
 * tabs form its header, and the members of the chosen tab are its rows. `useHubMembers` supplies
 * the role, the tab and the rows; inviting and the counter of requests change that tab, which in
 * turn changes the list. Actions on members and leaving the circle go through `useMemberAction`,
 * whose question opens the dialog and whose busy flag covers the page.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { useRef } from 'react';
import type { Circle } from '../../../api/records/circles';
import { IconButton } from '../../../Components/buttons/IconButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { PERSON_HEIGHT } from '../../../Components/lists/PersonRow';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { CircleChatButton } from '../chat/CircleChatButton';
import { useCircleRooms } from '../live/useCircleRooms';
import { reloadCircle } from '../queries';
import { CircleType } from '../records';
import { CircleMemberConfirmModal } from './parts/CircleMemberConfirmModal';
import { HubSections } from './parts/HubSections';
import { MemberEntry } from './parts/MemberEntry';
import { MembersHead } from './parts/MembersHead';
import { NoMembers } from './parts/NoMembers';
import { useHubMembers } from './useHubMembers';
import { useInviteActions } from './useInviteActions';
import { useMemberAction } from './useMemberAction';

/**
 * The list leaves room for so many members, so that the page doesn't jump when a smaller group is
 * chosen.
 */
const ROWS_AT_LEAST = 5;

type Props = { circle: Circle; isMember?: boolean };

/** What a circle is, what is going on in it, and who is in it. */
export const CircleHub = ({ circle, isMember: isExpected = false }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The route's flag is just an expectation handed to the hook; from here on the page goes by the
  // `isMember` that comes back.
  const { userId, isOwner, isMember, admits, tab, setTab, members } = useHubMembers(
    circle,
    isExpected,
  );
  const isOpen = circle.type === CircleType.open;
  const rooms = useCircleRooms(circle);
  // The callback switches to the invited tab, where the newly invited belong.
  const invite = useInviteActions(circle.id, () => setTab('invited'));
  const action = useMemberAction(circle);
  const page = useRef<LegendListRef>(null);
  // Two rows leave 3 missing, so the bottom padding is 24 + 3 * `PERSON_HEIGHT`; with five or more
  // it is just 24. Rows not yet loaded count as none.
  const missing = Math.max(ROWS_AT_LEAST - (members.rows?.length ?? 0), 0);

  // Decides what the button in an empty list does. In a circle that isn't open it invites doctors;
  // in an open one it does so only for the owner on the specialists tab, and otherwise invites
  // patients.
  const invitesDoctors = !isOpen || (isOwner && tab === 'specialists');

  // Chooses the tab of those who ask to join and scrolls to the offset that the header reports. It
  // is passed on only if `admits` holds, so others get no such handler.
  const showAsking = (offset: number) => {
    setTab('asked');
    page.current?.scrollToOffset({ offset, animated: true });
  };

  // Someone who isn't a member gets no buttons. Members see the chat button unless the circle is
  // open; the owner can edit the circle, and the others can leave it.
  const headerButtons = isMember ? (
    <>
      {isOpen ? null : <CircleChatButton circle={circle} />}
      {isOwner ? (
        <IconButton
          icon={Images.EDIT_CIRCLE}
          label={t('AddCircle.edit')}
          onPress={() => navigate('EditCircle', { circle_detail: circle })}
        />
      ) : (
        <IconButton
          icon={Images.OUT_CIRCLE}
          label={t('CircleDetail.leave')}
          onPress={action.askToLeave}
        />
      )}
    </>
  ) : null;

  // For someone who isn't a member, the list gets no pages and the header stands without member
  // rows.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CircleDetail.title')} RightComponents={headerButtons} />
      <PagedList
        ref={page}
        pages={isMember ? members : undefined}
        header={
          <HubSections
            circle={circle}
            isMember={isMember}
            isOwner={isOwner}
            rooms={rooms}
            onAsking={admits ? showAsking : undefined}
          >
            <MembersHead
              circle={circle}
              isOwner={isOwner}
              tab={tab}
              invite={invite}
              onTab={setTab}
            />
          </HubSections>
        }
        renderRow={(member) => (
          <MemberEntry
            tab={tab}
            member={member}
            isSelf={member.user_id === userId}
            onAct={action.ask}
          />
        )}
        emptyComponent={
          <NoMembers onInvite={invitesDoctors ? invite.specialists : invite.patients} />
        }
        onRefresh={() => reloadCircle(circle.id)}
        contentStyle={{ paddingBottom: 24 + missing * PERSON_HEIGHT }}
      />
      <CircleMemberConfirmModal
        question={action.question}
        onClose={action.close}
        onAccept={action.confirm}
      />
      {action.isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};
