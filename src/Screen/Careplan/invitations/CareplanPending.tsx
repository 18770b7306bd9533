/*
 * Lists the invitations that wait for the doctor's answer. Each card gets his own row in that
 * plan's team, opens the full invitation when pressed, and answers through useInvitationAnswer
 * without leaving the list. One answering state serves all cards, so the overlay covers the whole
 * screen while any answer is on its way.
 */
import { StyleSheet } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../session/useDoctorId';
import { placeInTeam } from '../records';
import { CareplanPendingItem } from './parts/CareplanPendingItem';
import { useCareplanInvitations } from './queries';
import { useInvitationAnswer } from './useInvitationAnswer';

export default function CareplanPending() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const doctorId = useDoctorId();
  const invitations = useCareplanInvitations();
  // No callback is given, unlike on the detail screen: after an answer the doctor stays here and
  // can go on to the next card.
  const { answer, isAnswering } = useInvitationAnswer();

  // Rows are keyed by the plan's id, so when an answered card goes, the cards below it keep their
  // identity.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CareplanPending.invitation')} fontSizeTitle={24} />
      <PagedList
        pages={invitations}
        keyOf={(plan) => plan.id}
        renderRow={(plan) => (
          <CareplanPendingItem
            plan={plan}
            place={placeInTeam(plan.care_team, doctorId)}
            onOpen={() => navigate('CareplanNewDetail', { person_diseases_id: plan.id })}
            onAccept={() => answer({ plan, choice: 'join' })}
            onReject={() => answer({ plan, choice: 'decline' })}
          />
        )}
        emptyLabel="Bạn chưa có lời mời tham gia"
        contentStyle={styles.list}
      />
      {isAnswering ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 24, paddingTop: 12 } });
