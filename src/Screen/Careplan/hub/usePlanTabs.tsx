/*
 * Builds the descriptions of a care plan's tabs and loads the lists that three of them show. The
 * caller picks an entry and calls its text function with the loaded plan, or its list function
 * with the page's header, refresh handler and style. The list functions close over the queries
 * made in this hook, so the rows and the refresh function returned beside the tabs work on the
 * same data.
 */
import type { ComponentProps, ReactElement } from 'react';
import type { CareplanFlag, PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { PagedList } from '../../../Components/lists/PagedList';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { avatarUrl } from '../../../utils/avatarUrl';
import { TopicRow } from '../../Topic/shared/TopicRow';
import { OneFileItemRuleThemAll } from '../../Viewers/shared/OneFileItemRuleThemAll';
import { usePatientName } from '../queries';
import { PLAN_TABS, type PlanTab, uploaderText } from '../records';
import { ContactsTab } from './parts/ContactsTab';
import { HealthInformationTab } from './parts/HealthInformationTab';
import { useOtherDocuments, usePlanDocuments, usePlanTopics } from './queries';

/**
 * What the page lends to whichever list is open, so that the header and pulling to refresh are
 * decided in one place.
 */
type PageProps = Pick<ComponentProps<typeof PagedList>, 'header' | 'onRefresh' | 'contentStyle'>;

/**
 * Each entry below sets either text or list, never both; the type itself doesn't enforce this, so
 * a new tab must keep to it.
 */
type Tab = {
  id: PlanTab;
  title: TextKey;
  /** What the plan marks as new there: seen when the plan loads while the tab is open */
  flag?: CareplanFlag;
  /** Only for patients who can be written to */
  needsAccount?: true;
  /**
   * An old version of the plan is drawn by the same function, with isOld true, and the health tab
   * then leaves out showAction.
   */
  text?: (plan: PersonDisease, isOld: boolean) => ReactElement;
  list?: (page: PageProps) => ReactElement;
};

/**
 * Given to the file rows as setIsDownloading, since these lists keep no downloading state. Being
 * one shared function, it stays the same between renders.
 */
const showNothing = () => {};

/** The tabs of a care plan, in their order. Each shows a text of the plan or a list of its own. */
export const usePlanTabs = (planId?: GivenId, personId?: GivenId) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const patient = usePatientName({ planId, personId });
  // The three queries run whichever tab is open, because hooks can't be called conditionally; only
  // missing ids hold them back.
  const topics = usePlanTopics(planId);
  // Stays idle until the person is known as well, so it may start later than the other two.
  const documents = usePlanDocuments(planId, personId);
  const otherDocuments = useOtherDocuments(planId);

  // Rebuilt on each render, so the functions inside always see the current query results,
  // translator and patient name.
  const tabs: Tab[] = [
    {
      id: PLAN_TABS.health,
      title: 'CareplanParticipatingDetail.NavigationBar.healthInformation',
      // Changes are made to the plan as it is now.
      text: (plan, isOld) =>
        isOld ? (
          <HealthInformationTab carePlan={plan} />
        ) : (
          <HealthInformationTab carePlan={plan} showAction />
        ),
    },
    {
      id: PLAN_TABS.contact,
      title: 'CareplanParticipatingDetail.NavigationBar.contactPerson',
      flag: 'health_flag',
      text: (plan) => <ContactsTab carePlan={plan} />,
    },
    {
      id: PLAN_TABS.topics,
      title: 'CareplanParticipatingDetail.NavigationBar.topic',
      flag: 'diary_flag',
      needsAccount: true,
      // The page's props are spread first, so pages and renderRow can't be overridden by them. The
      // same holds for the two lists below.
      list: (page) => (
        <PagedList
          {...page}
          pages={topics}
          renderRow={(topic) => (
            <TopicRow item={topic} onPress={() => navigate('TopicDetails', { topicItem: topic })} />
          )}
        />
      ),
    },
    {
      id: PLAN_TABS.documents,
      title: 'CareplanParticipatingDetail.NavigationBar.baseDocument',
      flag: 'document_flag',
      // What remains of the row after name, date and link are taken out goes to uploaderText,
      // which picks the uploader's text from it. A row without a link passes the empty value on
      // and never reaches avatarUrl.
      list: (page) => (
        <PagedList
          {...page}
          pages={documents}
          renderRow={({ name, updated_at, link, ...uploaders }) => (
            <OneFileItemRuleThemAll
              fileName={name}
              uploadAt={updated_at}
              uploadedBy={uploaderText(uploaders, t)}
              url={link && avatarUrl(link).uri}
              patient={patient}
              setIsDownloading={showNothing}
            />
          )}
        />
      ),
    },
    {
      id: PLAN_TABS.otherDocuments,
      title: 'CareplanParticipatingDetail.NavigationBar.baseDocumentOther',
      // Here an is_file of 1, as a number or as text, marks a folder. The row then gets its own id
      // as idFolder, along with the plan's id as a number. The link is passed on as it came,
      // unlike in the list above.
      list: (page) => (
        <PagedList
          {...page}
          pages={otherDocuments}
          renderRow={({ id, is_file, name, updated_at, link }) => (
            <OneFileItemRuleThemAll
              isFolder={String(is_file) === '1'}
              idFolder={id}
              personDiseaseId={Number(planId)}
              fileName={name}
              uploadAt={updated_at}
              url={link}
              patient={patient}
              setIsDownloading={showNothing}
            />
          )}
        />
      ),
    },
  ];

  return {
    tabs,
    // Starts all three reloads at once, including those of tabs that aren't open, and resolves
    // when the last one is done, so a caller can wait for it.
    refresh: () => Promise.all([topics, documents, otherDocuments].map((list) => list.refetch())),
  };
};
