import type { PersonDisease } from '../../../../api/records/carePlans';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { callPatient } from '../../../../session/calls/callAccount';

/** Only a patient with an account can be called and written to. */
export const HeaderItems = ({ carePlan }: { carePlan?: PersonDisease }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const patient = carePlan?.person;
  const accountId = patient?.user?.id;

  const call = () =>
    callPatient(
      { ...patient, id: carePlan?.person_id && accountId },
      carePlan ? 'CareplanParticipatingDetail.noInstall' : 'common.alertContent.alertCareplan',
    );

  return (
    <>
      {/* This button appears only when the plan is loaded; on the left, it doesn't move the other
          one. */}
      {carePlan && accountId ? (
        <IconButton
          icon={Images.MESSAGE_HEADER}
          label={t('Topic.createTopic')}
          onPress={() =>
            navigate('CreateTopic', { person_diseases_id: carePlan.id, person_id: accountId })
          }
          size={40}
        />
      ) : null}
      <IconButton
        icon={Images.PHONE_HEADER}
        label={t('WorkspaceMemberDetail.voiceCall')}
        onPress={call}
        size={40}
      />
    </>
  );
};
