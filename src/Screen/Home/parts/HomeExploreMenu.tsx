/*
 * Builds a list of tiles from what the doctor may see and lays them out in a wrapping grid. Every
 * tile carries its own label, picture and target, so the grid knows nothing of the single entries.
 * The market depends on the session in the store, the vouchers on a query; when either changes,
 * the list is put together again.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useAppSelector } from '../../../store/store';
import { Colors } from '../../../utils/colors';
import { useHasVouchers } from '../queries';
import { BlockTitle } from './BlockTitle';

/**
 * The picture is a key of Images, so a misspelt name fails the type check. It is also the React
 * key, which stays the same when the labels change with the language; two tiles must therefore not
 * share a picture.
 */
type Tile = { label: string; picture: keyof typeof Images; onPress: () => void };

/** What there is beside the doctor's own work, in rows of three. */
export const HomeExploreMenu = memo(() => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Reduced to a boolean, so other changes to the supplier make no difference here.
  const hasMarket = useAppSelector((state) => !!state.authStackReducer.ecom_supplier?.id);
  const hasVouchers = useHasVouchers();

  const circles: Tile = {
    label: 'Circle',
    picture: 'circle_menu',
    onPress: () => navigate('ExploreCircleList'),
  };
  const workspaces: Tile = {
    label: 'Workspace',
    picture: 'work_space_menu',
    onPress: () => navigate('ExploreWorkspaceList'),
  };
  const organizations: Tile = {
    label: 'Organization',
    picture: 'organization_menu',
    onPress: () => navigate('ExploreOrganizationList'),
  };
  const market: Tile = {
    label: t('Market.market'),
    picture: 'market_menu',
    onPress: () => navigate('MarketDetail'),
  };
  const vouchers: Tile = {
    label: t('VoucherList.title'),
    picture: 'promo_code',
    onPress: () => navigate('VoucherList'),
  };
  // A doctor with a market gets it first and the circles last; without one the circles lead.
  // Vouchers come at the end in both cases. There are three to five tiles: with both extras, a
  // full row and one of two.
  const tiles = [
    ...(hasMarket
      ? [market, workspaces, organizations, circles]
      : [circles, workspaces, organizations]),
    ...(hasVouchers ? [vouchers] : []),
  ];

  return (
    <View>
      <BlockTitle tx="WorkspaceScreen.explore" />
      <View style={styles.menu}>
        {tiles.map(({ label, picture, onPress }) => (
          <View key={picture} style={styles.slot}>
            <Card onPress={onPress} style={styles.tile}>
              <Image source={Images[picture]} style={styles.picture} />
              <Text numberOfLines={2} style={styles.label}>
                {label}
              </Text>
            </Card>
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * Each slot pads itself by 6 on all sides, which makes 12 between two tiles. The menu's negative
 * margin takes the outer 6 back, so the tiles line up with the title.
 */
const HALF_GAP = 6;

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -HALF_GAP },
  slot: { padding: HALF_GAP, width: '33.33%' },
  tile: { alignItems: 'center', flexGrow: 1, paddingHorizontal: 4, paddingVertical: 12 },
  picture: { height: 48, width: 48 },
  label: { ...textStyles.quiet, color: Colors.neutral_90, textAlign: 'center' },
});
