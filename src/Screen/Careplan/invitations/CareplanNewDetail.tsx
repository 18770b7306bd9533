/*
 * Shows one invitation to a care team in full and lets the doctor accept or decline it. The plan's
 * id comes from the route; useInvitation loads the plan, and the doctor's own row in its team
 * supplies his role and the message to him. Both buttons pass the plan to useInvitationAnswer,
 * whose callback then decides which screen comes next. While an answer is on its way, an overlay
 * takes the place of the buttons.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { CareTeamDoctor, PersonDisease } from '../../../api/records/carePlans';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { ButtonPair } from '../../../Components/buttons/ButtonPair';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import BackTitleHeader from '../../../Components/headers/BackTitleHeader';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctorId } from '../../../session/useDoctorId';
import { Colors } from '../../../utils/colors';
import { showAlert } from '../../../utils/showAlert';
import { healthFields, invitedAsText, placeInTeam } from '../records';
import type { CareplanParams } from '../routes';
import { InvitationSection } from './parts/InvitationSection';
import { InvitePatientCard } from './parts/InvitePatientCard';
import { useInvitation } from './queries';
import { useInvitationAnswer } from './useInvitationAnswer';

/** What an invited doctor reads before he joins a care team. */
export default function CareplanNewDetail() {
  const t = useText();
  const screen = useOwnScreen();
  const { person_diseases_id: id } =
    useRoute<RouteProp<CareplanParams, 'CareplanNewDetail'>>().params;
  const doctorId = useDoctorId();
  const query = useInvitation(id);
  // Undefined while loading or after a failed load, and null when the server has no such plan for
  // him. The lines below treat these cases differently.
  const { data: invitation, isError } = query;

  // After a successful answer the screen is replaced, so that going back doesn't lead to an
  // invitation already answered. Otherwise it closes, and he can open the invitation again.
  const { answer, isAnswering } = useInvitationAnswer((isAnswered) => {
    if (isAnswered) screen.replace('CareplanHomeStack');
    else screen.goBack();
  });

  // As an effect on the id, the alert comes once for a missing id and not again with every render.
  useEffect(() => {
    if (!id) showAlert('common.alertContent.alertCareplan');
  }, [id]);

  // Also true when the query ends with null and no error, as for a deleted plan, so that an
  // invitation with nothing behind it offers no buttons. After an error it is false and the
  // buttons appear.
  const isLoading = !!id && !invitation && !isError;

  return (
    <ScreenFrame>
      <BackTitleHeader
        tx="CareplanNewDetail.title"
        subTitle={invitation?.person?.name}
        onClose={screen.goBack}
      />
      <View style={styles.body}>
        {id ? (
          <Loaded
            query={query}
            empty={<EmptyList label={t('common.alertContent.alertCareplan')} />}
          >
            {(plan) => <Invitation plan={plan} place={placeInTeam(plan.care_team, doctorId)} />}
          </Loaded>
        ) : null}
      </View>
      {isLoading || isAnswering ? null : (
        <BottomBar>
          <ButtonPair
            lesser={{
              tx: 'CareplanNewDetail.reject',
              color: Colors.blue_6,
              // The plan may be undefined here, after a failed load or without an id. The hook
              // takes that and answers with an alert instead of a request, so no check is made
              // before calling it.
              onPress: () => answer({ plan: invitation, choice: 'decline' }),
            }}
            main={{
              tx: 'CareplanNewDetail.accept',
              onPress: () => answer({ plan: invitation, choice: 'join' }),
              customStyle: styles.accept,
            }}
          />
        </BottomBar>
      )}
      {isAnswering ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/**
 * place is missing when the doctor has no row in the team, for example when care_team is null.
 */
type Props = { plan: PersonDisease; place?: CareTeamDoctor };

/**
 * Without a place, the role line and the message are left out while the patient and the plan can
 * still be read. The health fields follow the order of healthFields, each read from the plan by
 * its name, so a field added there appears here too.
 */
const Invitation = ({ plan, place }: Props) => {
  const t = useText();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <InvitePatientCard CarePlan={plan} />
      {place ? <Text style={textStyles.strong}>{invitedAsText(place, t)}</Text> : null}
      {place?.invite_message ? (
        <InvitationSection
          tx="CareplanNewDetail.message"
          icon={Images.MESSAGE_ICON}
          fields={[{ value: place.invite_message }]}
        />
      ) : null}
      <InvitationSection
        tx="CareplanNewDetail.title"
        icon={Images.DOCTOR_NOTES}
        fields={healthFields.map(({ tx, name }) => ({ tx, value: plan[name] }))}
      />
    </ScrollView>
  );
};

/**
 * body takes the height that is left, which keeps the button bar at the bottom even when the plan
 * is short.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  page: { gap: 16, padding: 16 },
  accept: { backgroundColor: Colors.blue_6 },
});
