import { Activity, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { windowWidth } from '../../../../utils/window';
import { WhenSettled } from './WhenSettled';

type Views = { full: () => ReactNode; list: () => ReactNode };

type Props = Views & { title: string; patient?: string };

/** What a record holds of one kind: everything in full, or a list to choose from. */
export const FullOrList = ({ title, patient, ...views }: Props) => {
  const t = useText();
  const [isList, setList] = useState(false);
  return (
    <>
      <HeaderCustom
        showBack
        title={title}
        subTitle={patient}
        RightComponents={
          <IconButton
            icon={Images.icon_list}
            size={30}
            label={t(isList ? 'health_record.showAll' : 'health_record.showList')}
            onPress={() => setList(!isList)}
          />
        }
      />
      <WhenSettled>
        <ViewPager {...views} isList={isList} onChange={setList} />
      </WhenSettled>
    </>
  );
};

type PagerProps = Views & { isList: boolean; onChange: (isList: boolean) => void };

/** Both views side by side, to swipe between. */
const ViewPager = ({ isList, onChange, full, list }: PagerProps) => {
  const pager = useRef<ScrollViewInstance>(null);
  // Lists remember the width at which they are first drawn.
  const [width, setWidth] = useState(windowWidth);
  const [isMoving, setMoving] = useState(false);

  useLayoutEffect(() => {
    pager.current?.scrollTo({ x: isList ? width : 0, animated: false });
  }, [isList, width]);

  const follow = (x: number) => {
    const place = x / width;
    const isThere = Math.abs(place - Math.round(place)) * width < 1;
    setMoving(!isThere);
    if (isThere) onChange(Math.round(place) === 1);
  };

  return (
    <ScrollView
      ref={pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}
      onScroll={({ nativeEvent: { contentOffset } }) => follow(contentOffset.x)}
      style={styles.pager}
      contentContainerStyle={styles.pages}
    >
      <View style={[styles.page, { width }]}>
        <Kept isShown={!isList || isMoving} draw={full} />
      </View>
      <View style={[styles.page, { width }]}>
        <Kept isShown={isList || isMoving} draw={list} />
      </View>
    </ScrollView>
  );
};

type KeptProps = { isShown: boolean; draw: () => ReactNode };

/**
 * Draws its content when it is first shown. Hidden later, the content keeps its scroll position and
 * requests nothing.
 */
const Kept = ({ isShown, draw }: KeptProps) => {
  const [isSeen, setSeen] = useState(isShown);
  if (isShown && !isSeen) setSeen(true);
  return isSeen ? <Activity mode={isShown ? 'visible' : 'hidden'}>{draw()}</Activity> : null;
};

const styles = StyleSheet.create({
  pager: { flex: 1 },
  pages: { height: '100%' },
  // In browsers a list would be as high as all its rows, and couldn't be scrolled.
  page: { height: '100%' },
});
