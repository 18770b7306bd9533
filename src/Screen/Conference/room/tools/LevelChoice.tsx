/*
 * Shows a label with its value above a slider, and turns places on the slider into steps of the
 * range.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ProgressControl } from '../../../../chat-kit/attachments/ProgressControl';
import { roomTexts } from '../roomTexts';

type Props = {
  /** Stands before the value */
  label: string;
  from?: number;
  to: number;
  step?: number;
  value: number;
  onChange: (value: number) => void;
};

/** A number that is set by sliding */
export const LevelChoice = ({ label, from = 0, to, step = 1, value, onChange }: Props) => {
  const [width, setWidth] = useState(0);
  // From 0 to 1 by 0.1 there are 10 steps. A place of 0.34 gives step 3, and toFixed turns
  // 0.30000000000000004 into 0.3. It keeps two decimals, so a step mustn't be finer than 0.01.
  const steps = (to - from) / step;
  return (
    <View>
      <Text style={roomTexts.text}>
        {label} {value}
      </Text>
      <View onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}>
        <ProgressControl
          width={width}
          label={label.replace(/ ?:$/, '')}
          progress={(value - from) / (to - from)}
          onSeek={(place) => onChange(from + Number((Math.round(place * steps) * step).toFixed(2)))}
        />
      </View>
    </View>
  );
};
