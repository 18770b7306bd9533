/*
 * Puts a record that has to be loaded first onto a scrolling page with a header, pull to refresh
 * and a button back to the top. Loaded takes the query and hands its data on, and the caller's
 * children function turns that data into content. The scroll position sets isFar, which shows or
 * removes the button, and the shared ref lets the button move the same ScrollView.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  RefreshControl,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded, type Loading } from '../../../Components/lists/Loaded';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

/** From here on a way back to the top is offered. */
const FAR = 100;

/**
 * The children are a function because the content can't be built before the data is there. Data
 * ties the two together: what the query loads is what the function receives.
 */
type Props<Data> = {
  title: string;
  /**
   * Goes around the content except at the bottom, where 75 replaces it. The button reaches up to
   * 15 + 44 = 59, so the last lines can be scrolled clear of it.
   */
  margin?: number;
  query: Loading<Data>;
  children: (data: Data) => ReactNode;
};

/** A long text of the reference, with a button that leads back to its beginning. */
export const ReadingPage = <Data,>({ title, margin = 24, query, children }: Props<Data>) => {
  const t = useText();
  // Null until Loaded has drawn the ScrollView, hence the optional call in onPress.
  const page = useRef<ScrollViewInstance>(null);
  // Changes only when the limit is crossed: an offset of 100 still gives false, 101 gives true.
  // Scroll events that repeat the same value change nothing on the page.
  const [isFar, setFar] = useState(false);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={title} />
      <View style={styles.page}>
        <Loaded query={query}>
          {(data) => (
            <ScrollView
              ref={page}
              scrollEventThrottle={200}
              onScroll={({ nativeEvent }) => setFar(nativeEvent.contentOffset.y > FAR)}
              refreshControl={
                <RefreshControl refreshing={false} onRefresh={() => void query.refetch()} />
              }
              contentContainerStyle={{ padding: margin, paddingBottom: 75 }}
            >
              {children(data)}
            </ScrollView>
          )}
        </Loaded>
        {isFar ? (
          <IconButton
            icon={Images.ARROW_RIGHT_BLUE}
            label={t('common.backToTop')}
            onPress={() => page.current?.scrollTo({ y: 0, animated: true })}
            style={styles.button}
            iconStyle={styles.arrow}
          />
        ) : null}
      </View>
    </ScreenFrame>
  );
};

/**
 * The button is placed against the page view, which starts below the header and doesn't scroll.
 * The arrow image points right, and the turn by -90 degrees makes it point up.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  button: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_350,
    borderRadius: 22,
    borderWidth: 1,
    bottom: 15,
    height: 44,
    position: 'absolute',
    right: 15,
    width: 44,
  },
  arrow: { tintColor: Colors.gray_500, transform: [{ rotate: '-90deg' }] },
});
