/*
 * Shows the doctor's point movements under two tabs. The chosen tab is the screen's only state: it
 * selects the history query, whose pages the list below then draws.
 */
import { useState } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { ScrollTabs } from '../../../Components/headers/ScrollTabs';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { Movement } from './parts/Movement';
import { usePointHistory } from './queries';
import type { CreditTab } from './records';

export default function MarketCredit() {
  const t = useText();
  // The tab ids are the very values given to the query, so they can't be renumbered for the
  // display alone.
  const [tab, setTab] = useState<CreditTab>(1);
  // Changing the tab calls this with the other id on the next render; nothing else has to be reset
  // here.
  const history = usePointHistory(tab);
  return (
    <ScreenFrame>
      <HeaderCustom showBack showBorder={false} title={t('Market.payment.credit')} />
      <ScrollTabs<CreditTab>
        tabs={[
          { id: 1, title: t('Market.credit.accumulatePoints') },
          { id: 2, title: t('Market.credit.focus') },
        ]}
        current={tab}
        onChange={setTab}
      />
      <PagedList pages={history} renderRow={(movement) => <Movement movement={movement} />} />
    </ScreenFrame>
  );
}
