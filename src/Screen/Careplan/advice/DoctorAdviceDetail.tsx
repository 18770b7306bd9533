import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { textStyles } from '../../../Components/texts/textStyles';
import type { CareplanParams } from '../routes';
import { NumberBadge } from './parts/NumberBadge';

export default function DoctorAdviceDetail() {
  const { data } = useRoute<RouteProp<CareplanParams, 'DoctorAdviceDetail'>>().params;
  return (
    <ScreenFrame>
      <HeaderCustom showBack />
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={textStyles.large}>
          {data.content}
        </Text>
        {data.todos?.map(({ content, frequency_value, frequency_unit }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <View key={index} style={styles.todo}>
            <NumberBadge number={index + 1} />
            <View style={styles.texts}>
              <Text style={textStyles.reading}>{content}</Text>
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
  todo: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
