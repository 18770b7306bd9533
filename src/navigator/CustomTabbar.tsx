/*
 * Draws the bar of tabs and decides what a press on one does. `CustomTabbar` walks the navigator's
 * routes in their order, looks up each name in `tabItems` for its texts and icons, and hands every
 * `Tab` its press handler. The number of unread chats comes from the chat client by way of
 * `useUnreadChats`, and only the chat tab turns it into a dot. A press passes through the
 * navigator's own event before anything is opened, so listeners of that event can still stop it.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { Image, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { textStyles } from '../Components/texts/textStyles';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import { useAppContext } from '../navigation/AppContext';
import { fcmService } from '../platform/push/fcmService';
import { setResetHeaderCustom } from '../store/actions';
import { useAppDispatch } from '../store/store';
import { Colors, getColor } from '../utils/colors';
import { LayoutConstants } from '../utils/LayoutConstants';
import { normalize } from '../utils/normalize';
import { loadShellPictures } from './loadShellPictures';
import { type TabName, tabItems } from './tabItems';

/** Switching to these tabs closes the search box of the header that is open. */
const TABS_WITH_SEARCH: readonly TabName[] = ['MedicalReportStack', 'CareplanHomeStack'];

/**
 * Starts with the count that the client's user carries and then follows its events. Another client
 * ends the old subscription and begins again with its own count; without a client the count is
 * undefined, which draws no dot.
 */
const useUnreadChats = () => {
  const { chatClient } = useAppContext();
  const [unread, setUnread] = useState<number>();
  useEffect(() => {
    const show = (count?: number) => {
      setUnread(count);
      // The number on the app's icon is set on iOS only, from the same value as the dot, so the
      // two change together.
      if (Platform.OS === 'ios') fcmService.setBadgeCount(count);
    };
    show(chatClient?.user?.total_unread_count);
    const subscription = chatClient?.on((event) => {
      // Many events carry no count and must leave the last one standing. The comparison is with
      // undefined because 0 is a real count: it takes the dot away.
      if (event.total_unread_count !== undefined) show(event.total_unread_count);
    });
    return () => subscription?.unsubscribe();
  }, [chatClient]);
  return unread;
};

export const CustomTabbar = ({ state, navigation }: BottomTabBarProps) => {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const unread = useUnreadChats();
  useEffect(loadShellPictures, []);
  // The room under the buttons is there for the phone's own bar, which some phones have larger.
  const overhang = Math.max(insets.bottom - ROOM_BELOW, 0);

  // The order matters. The item's own `onPress` runs on every press, even on the open tab. The
  // event is sent for the open tab too, since a stack inside it may listen for that to go back to
  // its first screen. Only a press that really changes the tab gets past the next line, so a
  // second tap neither resets the search nor navigates.
  const press = (key: string, name: TabName, isFocused: boolean) => {
    tabItems[name].onPress?.();
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (isFocused || event.defaultPrevented) return;
    // Sent before navigating and only for the tab that is being opened, not for the one that is
    // left.
    if (TABS_WITH_SEARCH.includes(name)) dispatch(setResetHeaderCustom());
    navigation.navigate(name);
  };

  return (
    <View role="tablist" style={[styles.bar, { height: LayoutConstants.tabarHeight + overhang }]}>
      {(state.routes as { key: string; name: TabName }[]).map(({ key, name }, index) => (
        <Tab
          key={key}
          name={name}
          isFocused={state.index === index}
          hasDot={name === 'ChatStack' && (unread ?? 0) > 0}
          onPress={() => press(key, name, state.index === index)}
        />
      ))}
    </View>
  );
};

type TabProps = { name: TabName; isFocused: boolean; hasDot: boolean; onPress: () => void };

/**
 * Has no state of its own: focus and dot come from the bar. A dot can't be heard, so the label
 * gets the word for unread after a comma, as in "Chat, Chưa đọc" for a screen reader.
 */
const Tab = ({ name, isFocused, hasDot, onPress }: TabProps) => {
  const t = useText();
  const item = tabItems[name];
  const label = t(item.text);
  return (
    <Pressable
      role="tab"
      aria-label={hasDot ? `${label}, ${t('NotificationScreen.unread')}` : label}
      aria-selected={isFocused}
      onPress={onPress}
      style={styles.tab}
    >
      <View>
        <Image
          source={Images[isFocused ? item.iconActive : item.icon]}
          style={[styles.icon, { tintColor: isFocused ? Colors.blue_primary : IDLE }]}
        />
        {hasDot ? <View style={styles.dot} /> : null}
      </View>
      <TranslatedText
        tx={item.text}
        numberOfLines={1}
        style={[textStyles.caption, { color: isFocused ? getColor('main-color') : IDLE }]}
      />
      {item.isNew ? (
        <View style={styles.badge}>
          <TranslatedText tx="Conference.new" style={styles.badgeText} />
        </View>
      ) : null}
    </Pressable>
  );
};

/**
 * These constants stand below the components that use them. That works because they are read only
 * while rendering, when the whole module has run; `styles` reads them at once and so has to stay
 * below them.
 */
const IDLE = Colors.gray_430;
const PADDING = 4;
const TAB_HEIGHT = LayoutConstants.tabarHeight - 20;
/**
 * What is left of the bar under a tab: 20 less the 4 of padding above, which is 16. A phone with a
 * bottom inset of 34 therefore makes the bar 18 higher, and one with an inset of 16 or less leaves
 * it as it is.
 */
const ROOM_BELOW = LayoutConstants.tabarHeight - TAB_HEIGHT - PADDING;

/**
 * Each tab takes a fifth of the width, which fits the sets in `TabBar`, each of five tabs. A set
 * of another size would leave a gap or run over the edge.
 */
const styles = StyleSheet.create({
  bar: {
    backgroundColor: Colors.white,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.06)',
    flexDirection: 'row',
    paddingVertical: PADDING,
  },
  tab: {
    alignItems: 'center',
    gap: 4,
    height: TAB_HEIGHT,
    justifyContent: 'center',
    width: '20%',
  },
  icon: { height: normalize(24), width: normalize(24) },
  dot: {
    backgroundColor: Colors.pure_red,
    borderRadius: normalize(5),
    height: normalize(10),
    position: 'absolute',
    right: -2,
    top: -2,
    width: normalize(10),
  },
  badge: {
    backgroundColor: Colors.error,
    borderRadius: 99,
    paddingHorizontal: 5,
    paddingVertical: 1,
    position: 'absolute',
    right: 10,
    // Above the picture, which the French word would cover, but within the bar
    top: -3,
  },
  // biome-ignore lint/plugin: French takes a whole word for it
  badgeText: { ...textStyles.badge, fontSize: normalize(8) },
});
