/*
 * Switches between two lists under one header. The chosen index picks both the highlighted title
 * and the list below it.
 */
import { useState } from 'react';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { TabMenu } from '../../Components/headers/TabMenu';
import { useText } from '../../i18n/useText';
import { GroupList } from './parts/GroupList';
import { PatientList } from './parts/PatientList';

/**
 * The order must match that of the titles given to `TabMenu`: 0 is the groups, 1 the patients. An
 * index outside the array falls back to the groups.
 */
const tabs = [GroupList, PatientList];

/** What is new for the doctor: notices by group, and what his patients write. */
export default function NoticeGroups() {
  const t = useText();
  const [tab, setTab] = useState(0);
  const List = tabs[tab] ?? GroupList;
  return (
    <ScreenFrame>
      <HeaderCustom showBack showBorder={false} title={t('NotificationScreen.title')} />
      <TabMenu
        titles={[t('NotificationScreen.title'), t('NotificationScreen.topicList')]}
        current={tab}
        onChange={setTab}
      />
      <List />
    </ScreenFrame>
  );
}
