/*
 * Translates a fixed list of tabs for ScrollTabs, while the parent holds the current tab.
 */
import { ScrollTabs } from '../../../Components/headers/ScrollTabs';
import { useText } from '../../../i18n/useText';
import type { MeetingTab } from '../records';

/**
 * Pairs of text key and tab id. The const assertion keeps the ids literal instead of widening them
 * to string or number.
 */
const tabs = [
  ['common.all', 'all'],
  ['common.once', 0],
  ['calendar.everyDay', 1],
  ['calendar.everyWeek', 2],
] as const;

type Props = { current: MeetingTab; onChange: (tab: MeetingTab) => void };

export const MdtListTabMenu = ({ current, onChange }: Props) => {
  const t = useText();
  return (
    <ScrollTabs<MeetingTab>
      tabs={tabs.map(([tx, id]) => ({ id, title: t(tx) }))}
      current={current}
      onChange={onChange}
    />
  );
};
