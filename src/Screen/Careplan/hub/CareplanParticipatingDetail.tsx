import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CareplanFlag, PersonDisease } from '../../../api/records/carePlans';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { ScrollTabs } from '../../../Components/headers/ScrollTabs';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { windowHeight } from '../../../utils/window';
import { markRead, useCarePlan } from '../queries';
import { isUnread, PLAN_TABS, type PlanTab, planName } from '../records';
import type { CareplanParams } from '../routes';
import { usePlanHouse } from '../shared/usePlanHouse';
import { CarePlanMenu } from './parts/CarePlanMenu';
import { HeaderItems } from './parts/HeaderItems';
import { PatientInfoCard } from './parts/PatientInfoCard';
import { markSeen } from './queries';
import { patientIdOf } from './records';
import { usePlanTabs } from './usePlanTabs';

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
  const clinic_id = usePlanHouse(plan);
  const personId = patientIdOf(plan, params.person_id);
  const { tabs, refresh } = usePlanTabs(planId, personId);
  const current = tabs.find(({ id }) => id === tab);
  useSeenMark(query.data, current?.flag);

  const text = () => {
    if (plan && !current?.text) return null;
    // What is known shows at once.
    const isOld = !!plan && plan !== query.data;
    return (
      <Loaded
        isPart
        query={isOld ? { ...query, data: plan } : query}
        empty={<EmptyList label={t('common.alertContent.alertCareplan')} />}
      >
        {(loaded) => current?.text?.(loaded, isOld)}
      </Loaded>
    );
  };

  const header = (
    <>
      <View onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
        <PatientInfoCard personInfo={plan?.person} />
        <CarePlanMenu person_diseases_id={planId} person_id={personId} carePlan={plan}>
          {plan ? (
            <IconTextButton
              icon={Images.CALENDAR_SOLID_WHITE}
              tx="AppointmentCreate.createAppointment"
              onPress={() =>
                navigate('AppointmentCreate', {
                  person_diseases_id: plan.id,
                  person: plan.person,
                  clinic_id,
                })
              }
            />
          ) : null}
        </CarePlanMenu>
        <View style={styles.band} />
        {/* Until then they would move away under the finger, down and to the side. */}
        {plan || query.error ? (
          <ScrollTabs
            tabs={tabs
              .filter(({ needsAccount }) => !needsAccount || plan?.person?.user?.id)
              .map(({ id, title }) => ({ id, title: t(title) }))}
            current={tab}
            onChange={setTab}
          />
        ) : null}
      </View>
      {text()}
    </>
  );

  // The list stays the same one, and never gets so short that the tabs couldn't stand at its top, so
  // that the page keeps its place when the tab changes.
  const contentStyle = [styles.list, { minHeight: headHeight + BELOW_TABS }];
  const list = () => {
    if (!plan) return <PagedList header={header} />;
    const page = { header, onRefresh: refresh, contentStyle };
    return current?.list?.(page) ?? <PagedList {...page} />;
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={plan && planName(plan, t)}
        // The card with his name scrolls away, and a colleague may call the plan like another patient.
        subTitle={plan?.person?.name}
        RightComponents={<HeaderItems carePlan={plan} />}
      />
      {list()}
    </ScreenFrame>
  );
}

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
const useSeenMark = (plan: PersonDisease | undefined, flag: CareplanFlag | undefined) => {
  const onLoad = useEffectEvent((loaded: PersonDisease) => {
    if (isUnread(loaded)) markRead(loaded.id);
    if (flag) markSeen(loaded, flag);
  });
  useEffect(() => {
    if (plan) onLoad(plan);
  }, [plan]);
};

const styles = StyleSheet.create({
  list: { paddingBottom: 48 },
  band: { backgroundColor: Colors.gray_100, height: 8, marginTop: 20 },
});
