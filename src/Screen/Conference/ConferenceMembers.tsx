import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConferenceRegistrant } from '../../api/records/conferences';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { TabMenu } from '../../Components/headers/TabMenu';
import { PagedList } from '../../Components/lists/PagedList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { translated } from '../../utils/translated';
import { DoctorRow } from '../Workspace/shared/DoctorRow';
import { EmptyConference } from './parts/EmptyConference';
import { GUESTS, PRESENTERS, useRegistrants } from './queries';
import type { ConferenceParams } from './routes';

const tabs = [PRESENTERS, GUESTS] as const;

/** Who takes part in a conference. */
export default function ConferenceMembers() {
  const t = useText();
  const { conferenceId } = useRoute<RouteProp<ConferenceParams, 'ConferenceMembers'>>().params;
  const [tab, setTab] = useState(0);
  const [text, setText] = useState('');

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        title={t('Conference.participationList')}
        onTextChange={setText}
      />
      <TabMenu
        titles={[t('Conference.faculty'), t('Conference.guest')]}
        current={tab}
        onChange={setTab}
      />
      <PagedList
        pages={useRegistrants(conferenceId, tabs[tab] ?? PRESENTERS, text.trim())}
        renderRow={(registrant) => <ConferenceRegistrantItem registrant={registrant} />}
        emptyComponent={<EmptyConference tx="Conference.noMemberConference" />}
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

const ConferenceRegistrantItem = ({ registrant }: { registrant: ConferenceRegistrant }) => {
  const { name, doctor, user_infor } = registrant;
  const { avatar, email, doctor_infor, speaker_multi_language: texts } = user_infor;
  return (
    <DoctorRow
      doctorId={doctor_infor?.id}
      avatar={avatar}
      fallback={Images.no_avt}
      name={translated(texts, 'name', name) || email}
      details={[
        translated(texts, 'job_title', doctor_infor?.chuc_vu || doctor?.chuc_vu),
        translated(texts, 'workplace', doctor_infor?.work || doctor?.work),
      ]}
    />
  );
};

const styles = StyleSheet.create({ list: { paddingVertical: 8 } });
