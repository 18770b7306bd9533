/*
 * Draws the tab bar of a care plan from a fixed table that pairs the end of a text key with a tab
 * id. The component keeps no state: the open tab comes in as a prop, and a change goes straight
 * back out through setCurrentTab.
 */
import { ScrollTabs } from '../../../../Components/headers/ScrollTabs';
import { useText } from '../../../../i18n/useText';
import { PLAN_TABS, type PlanTab } from '../../records';

/**
 * The order here is the order handed to ScrollTabs. The const assertion keeps each name a literal,
 * so the key built from it below stays narrower than any string.
 */
const tabs = [
  ['healthInformation', PLAN_TABS.health],
  ['contactPerson', PLAN_TABS.contact],
  ['topic', PLAN_TABS.topics],
  ['baseDocument', PLAN_TABS.documents],
  ['baseDocumentOther', PLAN_TABS.otherDocuments],
] as const;

type Props = {
  currentTab: PlanTab;
  setCurrentTab: (tab: PlanTab) => void;
  /** For a patient who can't be written to. */
  disableTopic?: boolean;
};

/**
 * With disableTopic set, four of the five tabs remain; currentTab is passed on unchecked, so the
 * caller must not leave it on the topics tab then.
 */
export const TabMenu = ({ currentTab, setCurrentTab, disableTopic }: Props) => {
  const t = useText();
  return (
    <ScrollTabs
      tabs={tabs
        .filter(([, id]) => !disableTopic || id !== PLAN_TABS.topics)
        .map(([name, id]) => ({
          id,
          title: t(`CareplanParticipatingDetail.NavigationBar.${name}`),
        }))}
      current={currentTab}
      onChange={setCurrentTab}
    />
  );
};
