/*
 * Shows the doctor's profile with the point balance, and below it a menu that leads to addresses,
 * orders and point history. The profile comes from the session and the balance from a query of its
 * own. Only the balance waits for that query: name and menu are drawn outside `Loaded`, so they
 * can be used meanwhile.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { type OwnScreen, useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctor } from '../../../session/useDoctor';
import { Colors } from '../../../utils/colors';
import { numberWithCommas, pluralOf } from '../../../utils/counts';
import { normalize } from '../../../utils/normalize';
import { OnlyCart } from '../parts/MarketButtons';
import { AccountLink } from './parts/AccountLink';
import { usePointBalance } from './queries';

/**
 * A function, because `navigate` comes from a hook and exists only inside the component. `as
 * const` keeps each `content` a literal, which `AccountLink` needs as a text key. The same key
 * serves as the React key of the row, so two entries must not share one.
 */
const menuOf = (navigate: OwnScreen['navigate']) =>
  [
    {
      icon: Images.map_pin,
      content: 'Market.account.address',
      onPress: () => navigate('MarketAddress'),
    },
    { icon: Images.package, content: 'Market.order.order', onPress: () => navigate('ListOrder') },
    {
      icon: Images.coin,
      content: 'Market.payment.credit',
      onPress: () => navigate('MarketCredit'),
    },
  ] as const;

/** What the doctor has in the shop: points, addresses, orders. */
export default function MarketAccount() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { name, gioi_thieu, user } = useDoctor();
  // While this loads, an empty view with the same style stands in. Its minimum height of 24
  // exceeds the 20 of the coin, so the menu below keeps its place when the number appears. A
  // balance without a number is shown as 0.
  const balance = usePointBalance();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Market.market')} RightComponents={<OnlyCart />} />
      <ScrollView>
        <View style={styles.profile}>
          <Avatar path={user?.avatar} fallback={Images.DOCTORDEFAULT} size={80} />
          <Text style={textStyles.title}>{name}</Text>
          {gioi_thieu ? <Text style={styles.text}>{gioi_thieu}</Text> : null}
          <Loaded isPart spinner={<View style={styles.balance} />} query={balance}>
            {({ available_balance: points }) => (
              <View style={styles.balance}>
                <Image source={Images.coin_fill} style={styles.coin} />
                <Text style={styles.points}>
                  {numberWithCommas(points ?? 0)} {t('Market.point', pluralOf(points))}
                </Text>
              </View>
            )}
          </Loaded>
        </View>
        {menuOf(navigate).map((item) => (
          <AccountLink key={item.content} item={item} />
        ))}
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  profile: { alignItems: 'center', gap: 8, padding: 24 },
  text: { ...textStyles.quiet, lineHeight: normalize(21), textAlign: 'center' },
  balance: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 24 },
  coin: { height: 20, tintColor: Colors.warning_50, width: 20 },
  points: { ...textStyles.heading, color: Colors.warning_50 },
});
