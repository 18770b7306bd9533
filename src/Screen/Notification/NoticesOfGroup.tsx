/*
 * Lists the notices of the one group named by the route and opens what each is about. A row counts
 * as read if the server gave a time of reading or if it was opened here, so it changes at once
 * without loading the list again. The button in the header marks all of them and is disabled while
 * its request runs.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Notice } from '../../api/records/notices';
import type { Id } from '../../api/records/values';
import { IconButton } from '../../Components/buttons/IconButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { Colors } from '../../utils/colors';
import { NoDocumentView } from '../Topic/shared/NoDocumentView';
import { openNotice } from './openNotice';
import { NotificationItem } from './parts/NotificationItem';
import { markNoticeRead, useMarkAllRead, useNotices } from './queries';
import type { NotificationParams } from './routes';

export default function NoticesOfGroup() {
  const t = useText();
  const screen = useOwnScreen();
  const { type } = useRoute<RouteProp<NotificationParams, 'NotificationScreen'>>().params;
  const notices = useNotices(type);
  // Ids opened since this screen was mounted. They add to what the server says and are gone when
  // the screen is.
  const [opened, setOpened] = useState<ReadonlySet<Id>>(new Set());
  const { mutate: markAllRead, isPending } = useMarkAllRead();

  const open = (notice: Notice) => {
    $amp.logEvent('Open Notification Detail', { Screen: 'Notification' });
    markNoticeRead(notice.id);
    // A new set is needed: React compares state by identity and would skip the rendering if the
    // former one were changed in place.
    setOpened((former) => new Set([...former, notice.id]));
    // Comes last, when the notice is already marked, so the row shows as read on coming back.
    openNotice(screen, notice);
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('NotificationScreen.title')}
        RightComponents={
          <IconButton
            icon={Images.MARKASREAD}
            label={t('NotificationScreen.markAllRead')}
            disabled={isPending}
            onPress={() => markAllRead()}
            iconStyle={{ tintColor: Colors.blue_830 }}
          />
        }
      />
      <PagedList
        pages={notices}
        renderRow={(notice) => (
          <NotificationItem
            notice={notice}
            isRead={!!notice.read_at || opened.has(notice.id)}
            onPress={() => open(notice)}
          />
        )}
        emptyComponent={<NoDocumentView title={t('NotificationScreen.noNewNotification')} />}
      />
    </ScreenFrame>
  );
}
