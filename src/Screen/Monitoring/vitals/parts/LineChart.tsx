/*
 * Draws daily values as an SVG chart with a line of text above it that reads out the chosen day.
 * The chosen index is the only state: arrows step it, and a touch sets it from its horizontal
 * position. Scales are derived from the points on each render and shared by two layers. The lower
 * layer holds axes, lines and dots and is memoized, while the upper one holds just the dashed
 * marker and its circles, so that dragging redraws little.
 */
import { memo, useMemo, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Line, Path, Text as SvgText } from 'react-native-svg';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { DAY, DAY_OF_YEAR } from '../../../../utils/timeFormats';
import { windowHeight, windowWidth } from '../../../../utils/window';
import { type Alarm, type DayPoint, measuredText } from '../records';
import { dotsPath, linePath, type Spot, ticksTo } from './chartPaths';

/**
 * Worked out once when the module loads, from the window's size at that moment.
 */
const WIDTH = windowWidth - 56;
const HEIGHT = Math.round(windowHeight / 3);
/**
 * The margins hold the labels: tick numbers end 10 left of the axis, and dates stand in the 26
 * below it.
 */
const PLOT = { left: 40, right: WIDTH - 18, top: 12, bottom: HEIGHT - 26 };
/**
 * Also part of the placeholder's height, so the page doesn't jump when the chart takes its place.
 */
const ARROW = 44;
/**
 * The position here is the position in a point's numbers: for 150/95, 150 takes the first colour
 * and 95 the second. The colours serve as React keys too, so they must differ.
 */
const LINE_COLORS = [Colors.blue_685, Colors.pure_red];

type Props = {
  points: DayPoint[];
  unit: string;
  alarmAt: (value: number) => Alarm | undefined;
};

/** Keeps the chart's place as long as its values are on their way. */
export const ChartPlace = () => <View aria-busy style={styles.place} />;

/** One point a day; a tap or a finger drawn over it reads one out. */
export const LineChart = ({ points, unit, alarmAt }: Props) => {
  const t = useText();
  // Starts at the last point, the one furthest right.
  const [chosen, setChosen] = useState(points.length - 1);
  // The list may get shorter while an index is kept, so it is held to the last point.
  const index = Math.min(chosen, points.length - 1);
  const point = points[index];

  // An empty list makes the maximum minus infinity, which ticksTo treats like a highest value of
  // 1.
  const ticks = useMemo(
    () => ticksTo(Math.max(...points.flatMap(({ numbers }) => numbers))),
    [points],
  );
  // The last tick is at or above the highest value, so no value rises over the plot's top edge.
  const top = ticks.at(-1) ?? 1;
  // In a window 390 wide the plot spans 276, so 7 points lie 46 apart. A single point has no gap
  // and is drawn in the middle.
  const gap = points.length > 1 ? (PLOT.right - PLOT.left) / (points.length - 1) : 0;
  const xOf = (at: number) => (gap ? PLOT.left + at * gap : (PLOT.left + PLOT.right) / 2);
  // SVG counts y downwards, hence the subtraction: with a top tick of 200, a value of 150 stands
  // at three quarters of the plot's height.
  const yOf = (value: number) => PLOT.bottom - (value / top) * (PLOT.bottom - PLOT.top);

  const choose = ({ nativeEvent }: GestureResponderEvent) => {
    // Undoes xOf: with a gap of 46, a touch at 140 gives 100 / 46 = 2.17, so index 2. The position
    // is relative to the chart's view because the drawing inside takes no pointer events.
    const nearest = gap ? Math.round((nativeEvent.locationX - PLOT.left) / gap) : 0;
    // A finger may slide past either end of the axis, which would give an index below 0 or beyond
    // the last point.
    setChosen(Math.min(Math.max(nearest, 0), points.length - 1));
  };

  // Must stay below the hooks, which have to run in the same order on every render, with or
  // without points.
  if (!point) return null;
  const reading = measuredText(point.numbers.join('/'), unit);
  // Only the first number decides the colour and sign of the text: 150 for 150/95.
  const [first = Number.NaN] = point.numbers;
  const alarm = alarmAt(first);
  return (
    <View>
      <View style={styles.reading}>
        <IconButton
          icon={Images.LEFT}
          label={t('CareplanParticipatingDetail.VitalSign.earlier')}
          size={20}
          disabled={index === 0}
          onPress={() => setChosen(index - 1)}
          style={[styles.arrow, index === 0 && styles.off]}
        />
        <Text aria-live="polite" style={textStyles.quiet}>
          {point.day}
          {'  '}
          <Text style={[textStyles.heading, alarm && { color: alarm.color }]}>
            {[reading, alarm?.sign, alarm && t(alarm.tx)].filter(Boolean).join(' ')}
          </Text>
        </Text>
        <IconButton
          icon={Images.RIGHT}
          label={t('CareplanParticipatingDetail.VitalSign.later')}
          size={20}
          disabled={index === points.length - 1}
          onPress={() => setChosen(index + 1)}
          style={[styles.arrow, index === points.length - 1 && styles.off]}
        />
      </View>
      <View
        role="img"
        aria-label={`${point.day} ${reading}`}
        onStartShouldSetResponder={() => true}
        onResponderGrant={choose}
        onResponderMove={choose}
        style={styles.chart}
      >
        <View aria-hidden style={styles.untouched}>
          <Plot points={points} ticks={ticks} alarmAt={alarmAt} xOf={xOf} yOf={yOf} />
          <Svg width={WIDTH} height={HEIGHT} style={StyleSheet.absoluteFill}>
            <Line
              x1={xOf(index)}
              x2={xOf(index)}
              y1={PLOT.top}
              y2={PLOT.bottom}
              stroke={Colors.neutral_40}
              strokeDasharray="3 3"
            />
            {point.numbers.map((value, line) => (
              <Circle
                key={LINE_COLORS[line]}
                cx={xOf(index)}
                cy={yOf(value)}
                r={5}
                fill={alarmAt(value) ? Colors.pure_red : Colors.white}
                stroke={LINE_COLORS[0]}
                strokeWidth={2}
              />
            ))}
          </Svg>
        </View>
      </View>
    </View>
  );
};

type PlotProps = Pick<Props, 'points' | 'alarmAt'> & {
  ticks: number[];
  /**
   * New functions on each render, yet they give the same results for the same points, which is why
   * the memo comparison can pass over them.
   */
  xOf: (index: number) => number;
  yOf: (value: number) => number;
};

/** What stays while a finger moves over the chart. */
const Plot = memo(
  ({ points, ticks, alarmAt, xOf, yOf }: PlotProps) => {
    // Points are regrouped from one entry a day to one line per colour. Where values are single
    // numbers, the second line has no spots and its path is empty.
    const lines = LINE_COLORS.map((color, line) => ({
      color,
      spots: points.flatMap(({ numbers }, index) => {
        const value = numbers[line];
        // Returning an empty array drops the day from this line, so its neighbours are joined
        // directly.
        return value === undefined ? [] : [{ value, x: xOf(index), y: yOf(value) }];
      }),
    }));
    const spots = lines.flatMap((line) => line.spots);
    // With 61 points in a plot 276 wide the gap is 4.6, less than the 6 that a full-size dot
    // takes, so dots would run into each other.
    const isDense = points.length > 60;
    const radius = isDense ? 1.5 : 3;
    const dots = (fill: string, some: Spot[]) => (
      <Path
        d={dotsPath(some, radius)}
        fill={fill}
        stroke={isDense ? 'none' : LINE_COLORS[0]}
        strokeWidth={0.5}
      />
    );
    // Labels every so many days to keep dates apart: for a label width of 36 and a gap of 9.2,
    // every 4th. A single point has a distance of 0, which makes this Infinity, and 0 % Infinity
    // is 0, so its date still appears.
    const every = Math.ceil(DATE_WIDTH / (xOf(1) - xOf(0)));

    return (
      <Svg width={WIDTH} height={HEIGHT}>
        {ticks.map((tick) => (
          <SvgText key={tick} {...label} x={PLOT.left - 10} y={yOf(tick) + 4} textAnchor="end">
            {tick}
          </SvgText>
        ))}
        {points.map(({ day }, index) =>
          index % every === 0 ? (
            <SvgText key={day} {...label} x={xOf(index)} y={HEIGHT - 6} textAnchor="middle">
              {localTime(day, DAY).format(DAY_OF_YEAR)}
            </SvgText>
          ) : null,
        )}
        <Path
          d={`M${PLOT.left} ${PLOT.top}V${PLOT.bottom}H${PLOT.right}`}
          fill="none"
          stroke={Colors.gray_300}
        />
        {lines.map(({ color, spots: own }) => (
          <Path key={color} d={linePath(own)} fill="none" stroke={color} strokeWidth={1} />
        ))}
        {/* Among so many, only those outside the thresholds can be told apart. */}
        {isDense
          ? null
          : dots(
              Colors.white,
              spots.filter(({ value }) => !alarmAt(value)),
            )}
        {dots(
          Colors.pure_red,
          spots.filter(({ value }) => alarmAt(value)),
        )}
      </Svg>
    );
  },
  (before, after) => before.points === after.points,
);

/**
 * Plot, further up, may use this because it reads it only when rendering, after the module has
 * been evaluated.
 */
const label = { ...textStyles.caption, fill: Colors.black } as const;
const DATE_WIDTH = 3 * label.fontSize;

const styles = StyleSheet.create({
  place: { height: ARROW + HEIGHT },
  reading: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  arrow: { height: ARROW, width: ARROW },
  off: { opacity: 0.25 },
  chart: { height: HEIGHT, userSelect: 'none', width: WIDTH },
  untouched: { pointerEvents: 'none' },
});
