/*
 * Lists the patients to whom a topic can be addressed and gives the picked one to the caller's
 * onSet. The whole record is passed because CreateTopic needs three things from it: user_id as the
 * receiver, id to look up the plans, and name for its field. Below the name stand age and phone,
 * joined by a dot; an empty one is dropped together with its dot.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { Avatar } from '../../Components/pictures/Avatar';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { usePatientsWithAccount } from '../Patients/queries';
import { ageText, pictureOf } from '../Patients/records';
import { PickerRow } from './parts/PickerRow';
import type { TopicParams } from './routes';

export default function CreateTopicChoosePatient() {
  const t = useText();
  // onSet is required, as it is the only way the choice gets back to the form.
  const { onSet } = useRoute<RouteProp<TopicParams, 'CreateTopicChoosePatient'>>().params;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('TopicCreate.patientPickHolder')} />
      <PagedList
        pages={usePatientsWithAccount()}
        // Else the doctor would look in vain for one whom he has added himself.
        header={<TranslatedText tx="TopicCreate.withAccount" style={styles.note} />}
        renderRow={(patient) => (
          <PickerRow
            name={patient.name}
            detail={[ageText(patient), patient.phone].filter(Boolean).join(' • ')}
            picture={<Avatar path={pictureOf(patient)} fallback={Images.AVATAR} size={42} />}
            onPick={() => onSet(patient)}
          />
        )}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ note: { ...textStyles.quiet, padding: 16 } });
