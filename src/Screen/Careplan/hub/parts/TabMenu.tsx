import { ScrollTabs } from '../../../../Components/headers/ScrollTabs';
import { useText } from '../../../../i18n/useText';
import { type HubTab, TABS } from '../records';

const tabs = [
  ['healthInformation', TABS.health],
  ['contactPerson', TABS.contact],
  ['topic', TABS.topics],
  ['baseDocument', TABS.documents],
  ['baseDocumentOther', TABS.otherDocuments],
] as const;

type Props = {
  currentTab: HubTab;
  setCurrentTab: (tab: HubTab) => void;
  /** For a patient who can't be written to. */
  disableTopic?: boolean;
};

export const TabMenu = ({ currentTab, setCurrentTab, disableTopic }: Props) => {
  const t = useText();
  return (
    <ScrollTabs
      tabs={tabs
        .filter(([, id]) => !disableTopic || id !== TABS.topics)
        .map(([name, id]) => ({
          id,
          title: t(`CareplanParticipatingDetail.NavigationBar.${name}`),
        }))}
      current={currentTab}
      onChange={setCurrentTab}
    />
  );
};
