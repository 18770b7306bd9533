import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PersonDisease } from '../../../api/records/carePlans';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import { windowHeight } from '../../../utils/window';
import { OneFileItemRuleThemAll } from '../../Viewers/shared/OneFileItemRuleThemAll';
import { markRead, useCarePlan } from '../queries';
import { isUnread, PLAN_TABS, type PlanTab, planName } from '../records';
import type { CareplanParams } from '../routes';
import { ContactsTab } from './parts/ContactsTab';
import { HeaderItems } from './parts/HeaderItems';
import { HealthInformationTab } from './parts/HealthInformationTab';
import { Menu } from './parts/Menu';
import { PatientInfoCard } from './parts/PatientInfoCard';
import { RenderTopicItemList } from './parts/RenderTopicItemList';
import { TabMenu } from './parts/TabMenu';
import { markSeen, useOtherDocuments, usePlanDocuments, usePlanTopics } from './queries';
import { flagSeenOn, patientIdOf } from './records';

type Params = CareplanParams['CareplanParticipatingDetail'];

/** The doctor's desk for one patient. */
export default function CareplanParticipatingDetail() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<CareplanParams, 'CareplanParticipatingDetail'>>();
  const planId = params.person_diseases_id;
  const [tab, setTab] = useTab(params);
  const [headHeight, setHeadHeight] = useState(0);

  const { query, known: plan } = useCarePlan(planId);
  const personId = patientIdOf(plan, params.person_id);
  const topics = usePlanTopics(planId);
  const documents = usePlanDocuments(planId, personId);
  const otherDocuments = useOtherDocuments(planId);
  useSeenMark(query.data, tab);

  const refresh = () =>
    Promise.all([topics, documents, otherDocuments].map((list) => list.refetch()));

  const content = () => {
    if (plan && tab > PLAN_TABS.contact) return null;
    // What is known shows at once, but changes are made to the plan as it is now.
    const isOld = !!plan && plan !== query.data;
    return (
      <Loaded
        isPart
        query={isOld ? { ...query, data: plan } : query}
        empty={<EmptyList label={t('common.alertContent.alertCareplan')} />}
      >
        {(loaded) => {
          if (tab === PLAN_TABS.contact) return <ContactsTab carePlan={loaded} />;
          if (isOld) return <HealthInformationTab carePlan={loaded} />;
          return <HealthInformationTab carePlan={loaded} showAction />;
        }}
      </Loaded>
    );
  };

  const header = (
    <>
      <View onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
        <PatientInfoCard personInfo={plan?.person} />
        <Menu person_diseases_id={planId} person_id={personId} carePlan={plan}>
          {plan ? (
            <IconTextButton
              icon={Images.CALENDAR_SOLID_WHITE}
              tx="AppointmentCreate.createAppointment"
              onPress={() =>
                navigate('AppointmentCreate', { person_diseases_id: plan.id, person: plan.person })
              }
            />
          ) : null}
        </Menu>
        <View style={styles.band} />
        <TabMenu currentTab={tab} setCurrentTab={setTab} disableTopic={!plan?.person?.user?.id} />
      </View>
      {content()}
    </>
  );

  // The list stays the same one, and never gets so short that the tabs couldn't stand at its top, so
  // that the page keeps its place when the tab changes.
  const contentStyle = [styles.list, { minHeight: headHeight + BELOW_TABS }];
  const list = () => {
    if (!plan) return <PagedList header={header} />;
    const shared = { header, onRefresh: refresh, contentStyle };
    if (tab === PLAN_TABS.topics)
      return (
        <PagedList
          {...shared}
          pages={topics}
          renderRow={(topic) => (
            <RenderTopicItemList
              item={topic}
              onPress={() => navigate('TopicDetails', { topicItem: topic })}
            />
          )}
        />
      );
    if (tab === PLAN_TABS.documents)
      return (
        <PagedList
          {...shared}
          pages={documents}
          renderRow={({ name, updated_at, link }) => (
            <OneFileItemRuleThemAll
              fileName={name}
              uploadAt={updated_at}
              url={link && avatarUrl(link).uri}
              setIsDownloading={showNothing}
            />
          )}
        />
      );
    if (tab === PLAN_TABS.otherDocuments)
      return (
        <PagedList
          {...shared}
          pages={otherDocuments}
          renderRow={({ id, is_file, name, updated_at, link }) => (
            <OneFileItemRuleThemAll
              isFolder={String(is_file) === '1'}
              idFolder={id}
              personDiseaseId={Number(planId)}
              fileName={name}
              uploadAt={updated_at}
              url={link}
              setIsDownloading={showNothing}
            />
          )}
        />
      );
    return <PagedList {...shared} />;
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={plan && planName(plan, t)}
        RightComponents={<HeaderItems carePlan={plan} />}
      />
      {list()}
    </ScreenFrame>
  );
}

const showNothing = () => {};

/** What the screen's header and the tabs leave of the window */
const BELOW_TABS = windowHeight - 110;

/** The caller's tab, until the doctor chooses one or the screen is called for again. */
const useTab = (params: Params) => {
  const [choice, setChoice] = useState<{ params: Params; tab: PlanTab }>();
  const tab = choice?.params === params ? choice.tab : (params.tab ?? PLAN_TABS.health);
  return [tab, (chosen: PlanTab) => setChoice({ params, tab: chosen })] as const;
};

/**
 * A plan is read, whichever way led to it. What it brings anew counts as seen on the tab that is
 * open then, not on one chosen later.
 */
const useSeenMark = (plan: PersonDisease | undefined, tab: PlanTab) => {
  const onLoad = useEffectEvent((loaded: PersonDisease) => {
    if (isUnread(loaded)) markRead(loaded.id);
    const flag = flagSeenOn[tab];
    if (flag) void markSeen(loaded, flag);
  });
  useEffect(() => {
    if (plan) onLoad(plan);
  }, [plan]);
};

const styles = StyleSheet.create({
  list: { paddingBottom: 48 },
  band: { backgroundColor: Colors.gray_100, height: 8, marginTop: 20 },
});
