/*
 * Lists who is registered for a conference, presenters and guests on separate tabs, with a keyword
 * search in the header. The tab, the keyword and the conference id go into useRegistrants, and
 * PagedList draws each registrant as a DoctorRow. The search text belongs to the page and not to
 * the search header, so the filter outlives the closed field; a tinted search icon then shows that
 * it still applies.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConferenceRegistrant } from '../../api/records/conferences';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { HeaderSearch } from '../../Components/headers/HeaderSearch';
import { TabMenu } from '../../Components/headers/TabMenu';
import { PagedList } from '../../Components/lists/PagedList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { getColor } from '../../utils/colors';
import { translated } from '../../utils/translated';
import { useSearchText } from '../../utils/useSearchText';
import { DoctorRow } from '../Workspace/shared/DoctorRow';
import { EmptyConference } from './parts/EmptyConference';
import { GUESTS, PRESENTERS, useRegistrants } from './queries';
import type { ConferenceParams } from './routes';

/**
 * The positions must match the titles given to TabMenu: 0 is the faculty, 1 the guests. The state
 * holds just this position.
 */
const tabs = [PRESENTERS, GUESTS] as const;

/** Who takes part in a conference. */
export default function ConferenceMembers() {
  const t = useText();
  const { conferenceId } = useRoute<RouteProp<ConferenceParams, 'ConferenceMembers'>>().params;
  const [tab, setTab] = useState(0);
  const [isSearching, setSearching] = useState(false);
  const [text, setText] = useState('');
  // An emptied field shows everybody at once.
  const typed = useSearchText(text);
  // While typed still holds an older value the list keeps to it: text "ann" with typed "an"
  // searches for "an". Once text is empty the keyword is empty too, whatever typed still holds.
  const keyword = text && typed;

  // useRegistrants is called in the middle of the markup, which works because PagedList is drawn
  // on every render. Put behind a condition it would break the order of hooks. With a keyword, an
  // empty list says that nothing was found; without one, that there are no members.
  return (
    <ScreenFrame>
      {isSearching ? (
        // What was found stays when the field is closed.
        <HeaderSearch text={text} onChange={setText} onClose={() => setSearching(false)} />
      ) : (
        <HeaderCustom
          showBack
          title={t('Conference.participationList')}
          RightComponents={
            <IconButton
              icon={Images.GRAY_SEARCH}
              label={t('common.search')}
              iconStyle={keyword && styles.searched}
              onPress={() => setSearching(true)}
            />
          }
        />
      )}
      <TabMenu
        isFilled
        titles={[t('Conference.faculty'), t('Conference.guest')]}
        current={tab}
        onChange={setTab}
      />
      <PagedList
        // Mounts each list anew, so that it starts at its top.
        key={`${tab} ${keyword}`}
        pages={useRegistrants(conferenceId, tabs[tab] ?? PRESENTERS, keyword)}
        renderRow={(registrant) => <ConferenceRegistrantItem registrant={registrant} />}
        emptyComponent={
          <EmptyConference
            tx={keyword ? 'WorkspaceChatList.noResult' : 'Conference.noMemberConference'}
          />
        }
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

/**
 * Draws a registrant from up to three sources: the translated texts, the user's own record and the
 * fields of the registration.
 */
const ConferenceRegistrantItem = ({ registrant }: { registrant: ConferenceRegistrant }) => {
  // The name goes into translated along with the texts, and the email steps in if that yields
  // nothing. For position and workplace the user's doctor_infor comes before the registrant's
  // doctor. The || also passes over empty strings, which ?? would keep.
  const { name, doctor, user_infor } = registrant;
  // A registrant may come without user_infor. The empty object then leaves these values undefined,
  // and the row falls back to what the registrant itself holds.
  const { avatar, email, doctor_infor, speaker_multi_language: texts } = user_infor ?? {};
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

const styles = StyleSheet.create({
  list: { paddingVertical: 8 },
  searched: { tintColor: getColor('main-color') },
});
