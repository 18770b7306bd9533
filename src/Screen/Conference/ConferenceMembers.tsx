import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConferenceRegistrant } from '../../api/records/conferences';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { TabMenu } from '../../Components/headers/TabMenu';
import { PagedList } from '../../Components/lists/PagedList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { translated } from '../../utils/translated';
import { useDebounced } from '../../utils/useDebounced';
import { DoctorRow } from '../Workspace/shared/DoctorRow';
import { EmptyConference } from './parts/EmptyConference';
import { SearchBar, TYPING_PAUSE } from './parts/SessionSearch';
import { GUESTS, PRESENTERS, useRegistrants } from './queries';
import type { ConferenceParams } from './routes';

const tabs = [PRESENTERS, GUESTS] as const;

/** Who takes part in a conference. */
export default function ConferenceMembers() {
  const t = useText();
  const { conferenceId } = useRoute<RouteProp<ConferenceParams, 'ConferenceMembers'>>().params;
  const [tab, setTab] = useState(0);
  const [isSearching, setSearching] = useState(false);
  const [text, setText] = useState('');
  const keyword = useDebounced(text, TYPING_PAUSE).trim();

  return (
    <ScreenFrame>
      {isSearching ? (
        <SearchBar text={text} onChange={setText} onClose={() => setSearching(false)} />
      ) : (
        <HeaderCustom
          showBack
          title={t('Conference.participationList')}
          RightComponents={
            <IconButton
              icon={Images.GRAY_SEARCH}
              label={t('common.search')}
              onPress={() => setSearching(true)}
            />
          }
        />
      )}
      <TabMenu
        titles={[t('Conference.faculty'), t('Conference.guest')]}
        current={tab}
        onChange={setTab}
      />
      <PagedList
        pages={useRegistrants(conferenceId, tabs[tab] ?? PRESENTERS, keyword)}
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
