/*
 * Draws the delivery states of an order as a horizontal bar of numbered marks joined by lines. The
 * order's status is compared with each index to choose between a tick and a number, and it also
 * sets how far the bar is scrolled at first.
 */
import { useRef } from 'react';
import { Image, ScrollView, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';
import type { EcomOrder } from '../../../../api/records/market';
import { SpokenText } from '../../../../Components/texts/SpokenText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

/** How far an order has come: with each state one more step is done. */
export const DeliverySteps = ({ order }: { order: EcomOrder }) => {
  const t = useText();
  const bar = useRef<ScrollViewInstance>(null);
  // Without a delivery configuration the bar is empty. The titles serve as React keys below, so
  // they have to differ within one order.
  const steps = order.product_delivery_configs?.product_delivery_states ?? [];
  // The status counts from 1 and the index from 0. With status 3 the indexes 0, 1 and 2 are done.
  // A line takes the state of the step it leads to, so the one from index 1 to 2 is coloured and
  // the one from 2 to 3 is not.
  const isDone = (index: number) => index < order.status;
  // Scrolling waits for the content's size, as there is nothing to scroll before the layout.
  // Status 3 gives (3 - 2) * 90 = 90, which puts the second step at the left padding; status 1
  // would give -90 and is held at 0.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      ref={bar}
      // The step before the current one stays in sight.
      onContentSizeChange={() =>
        bar.current?.scrollTo({ x: Math.max(0, order.status - 2) * WIDTH, animated: false })
      }
      style={styles.bar}
      contentContainerStyle={styles.steps}
    >
      {steps.map(({ title }, index) => (
        <View key={title} style={styles.step}>
          {index < steps.length - 1 ? (
            <View style={[styles.line, isDone(index + 1) && styles.done]} />
          ) : null}
          <View style={[styles.mark, isDone(index) && styles.done]}>
            {isDone(index) ? (
              <>
                <SpokenText text={t('Channel.done')} />
                <Image source={Images.TICK_WHITE} style={styles.tick} />
              </>
            ) : (
              <Text style={textStyles.link}>{index + 1}</Text>
            )}
          </View>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
};

/**
 * The scroll offset above counts in this width, so the steps must keep it and have no gap between
 * them.
 */
const WIDTH = 90;
/**
 * The line's top is 30 / 2 - 1 = 14, which centres its height of 2 on the mark.
 */
const MARK = 30;

const styles = StyleSheet.create({
  /** To the edges of the screen */
  bar: { flexGrow: 0, marginHorizontal: -16 },
  steps: { paddingHorizontal: 16 },
  step: { alignItems: 'center', gap: 6, width: WIDTH },
  mark: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: Colors.blue_5,
    borderRadius: MARK / 2,
    borderWidth: 1,
    height: MARK,
    justifyContent: 'center',
    width: MARK,
  },
  done: { backgroundColor: Colors.blue_5 },
  tick: { height: 16, width: 16 },
  /** From this mark to the next one */
  line: {
    backgroundColor: Colors.gray_305,
    height: 2,
    left: WIDTH / 2,
    position: 'absolute',
    top: MARK / 2 - 1,
    width: WIDTH,
  },
  title: { ...textStyles.caption, color: Colors.gray_700, textAlign: 'center' },
});
