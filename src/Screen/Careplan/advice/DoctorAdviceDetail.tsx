import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { textStyles } from '../../../Components/texts/textStyles';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import type { CareplanParams } from '../routes';
import { NumberBadge } from './parts/NumberBadge';

export default function DoctorAdviceDetail() {
  const { data } = useRoute<RouteProp<CareplanParams, 'DoctorAdviceDetail'>>().params;
  return (
    <ScreenFrame>
      <HeaderCustom showBack />
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title}>
          {data.content}
        </Text>
        {data.todos?.map(({ content, frequency_value, frequency_unit }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <View key={index} style={styles.todo}>
            <NumberBadge number={index + 1} />
            <View style={styles.texts}>
              <Text style={styles.content}>{content}</Text>
              <Text style={textStyles.quiet}>{`${frequency_value} ${frequency_unit}`}</Text>
            </View>
          </View>
        ))}
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(24),
    lineHeight: normalize(32),
  },
  todo: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  content: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(16),
    lineHeight: normalize(24),
  },
});
