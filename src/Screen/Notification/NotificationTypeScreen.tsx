/*
 * Lists the groups of notices, each with its count, and leads to the notices of the one pressed.
 * The groups themselves are fixed in the app and only the counts are fetched, so the rows are
 * there before any answer and stay usable without one. Pulling the list down asks for the counts
 * again.
 */
import { Image, Pressable, RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { navigate } from '../../navigation/navigationService';
import { Colors, getColor } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { useNoticeCounts } from './queries';
import { noticeGroups } from './records';

export default function NotificationTypeScreen() {
  const t = useText();
  // Undefined until counts have arrived. Rows find theirs by `type`, so the order of the answer
  // doesn't matter, and a group that is absent from it simply gets no badge.
  const { data: counts, isRefetching, refetch } = useNoticeCounts();

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('NotificationScreen.title')} />
      <ScrollView
        refreshControl={
          <RefreshControl refreshing={isRefetching} onRefresh={() => void refetch()} />
        }
        contentContainerStyle={styles.list}
      >
        {noticeGroups.map(({ type, icon, title, subtitle }) => (
          <Pressable
            key={type}
            role="button"
            onPress={() => navigate('NotificationScreen', { type, from: 'AccountScreen' })}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Image source={Images[icon]} style={styles.icon} />
            <View style={styles.texts}>
              <TranslatedText tx={title} numberOfLines={1} style={styles.title} />
              <TranslatedText tx={subtitle} numberOfLines={1} style={styles.subtitle} />
            </View>
            <CountBadge count={counts?.find((entry) => entry.type === type)?.count} />
            <Image source={Images.ARROW_RIGHT} style={styles.arrow} />
          </Pressable>
        ))}
      </ScrollView>
    </ScreenFrame>
  );
}

/**
 * Nothing is drawn for 0 or for a count that isn't known. Testing with `count ? … : null` matters
 * here: `count && …` would yield a bare 0, which React Native can't draw outside a `Text`. 99 is
 * still written out, while 100 becomes "99+", as three characters are what the small round badge
 * is meant to hold.
 */
const CountBadge = ({ count }: { count?: number }) =>
  count ? (
    <View style={styles.badge}>
      <Text style={styles.count}>{count > 99 ? '99+' : count}</Text>
    </View>
  ) : null;

/**
 * The badge is a circle because its radius of 12 is half its sides of 24; change them together.
 */
const styles = StyleSheet.create({
  list: { paddingVertical: 8 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  icon: { height: 36, width: 36 },
  texts: { flex: 1, gap: 4 },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  subtitle: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(13),
  },
  badge: {
    alignItems: 'center',
    backgroundColor: getColor('danger'),
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  count: { color: Colors.white, fontFamily: FontPicker.Inter.semiBold, fontSize: 10 },
  arrow: { height: 16, width: 16 },
});
