/*
 * Shows the campaigns as a paged list under a header with a search field and a button that opens
 * the scanner. What is typed goes from the header into `search`, from there into `useCampaigns`,
 * and the pages that come back go straight to the list, which draws a card for each campaign.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { DebouncedTouchable } from '../../../Components/buttons/DebouncedTouchable';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { CampaignCard } from './parts/CampaignCard';
import { useCampaigns } from './queries';

/** The campaigns of the organisation, and the way to redeem their vouchers. */
export default function VoucherList() {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Starts empty, and an empty text is left out of the request, so the screen opens with the
  // unfiltered list.
  const [search, setSearch] = useState('');
  // The text is part of the query key: a changed search gets pages of its own instead of adding to
  // those of the previous one.
  const campaigns = useCampaigns(search);
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        title={t('VoucherList.title')}
        onTextChange={setSearch}
        RightComponents={
          <DebouncedTouchable
            aria-label={t('common.scanqr')}
            onPress={() => navigate('ScanQRVoucher')}
            style={styles.scan}
          >
            <Image source={Images.QR_CODE} tintColor={Colors.blue_primary} style={styles.icon} />
          </DebouncedTouchable>
        }
      />
      <PagedList
        pages={campaigns}
        contentStyle={styles.rows}
        emptyComponent={
          <EmptyList
            label="Chưa có chương trình khuyến mãi nào!"
            imageComponent={
              <Image source={Images.INFO} tintColor={Colors.blue_5} style={styles.info} />
            }
          />
        }
        renderRow={(campaign) => <CampaignCard {...campaign} />}
      />
    </ScreenFrame>
  );
}

/**
 * `scan` is 44 wide and high around an icon of 24, which leaves 10 on each side that still reacts
 * to a finger.
 */
const styles = StyleSheet.create({
  scan: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  icon: { height: 24, width: 24 },
  info: { height: 40, width: 40 },
  rows: { paddingBottom: 24 },
});
