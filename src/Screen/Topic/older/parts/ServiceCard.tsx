import { Image, StyleSheet, Text, View } from 'react-native';
import type { DoctorTopic } from '../../../../api/records/topics';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { priceText } from '../../../../utils/money';
import { timeText } from '../records';
import { Labelled } from './Labelled';

/** A service that the patient has paid for. */
export const ServiceCard = ({ topic: { attach, created_at } }: { topic: DoctorTopic }) => {
  // Besides the labels, it supplies the currency behind the price. The translation is trimmed and
  // then given one leading space, so spaces around it in the language files can't change the
  // distance to the number.
  const t = useText();
  return (
    <>
      <View style={styles.head}>
        <Image source={Images.HEALTH_PLUS} resizeMode="contain" style={styles.icon} />
        <Text style={[textStyles.strong, styles.name]}>
          {attach?.service_name || t('TopicDetail.noServiceName')}
        </Text>
      </View>
      <Labelled
        tx="TopicDetail.servedBy"
        text={attach?.clinic_name || t('TopicDetail.noWorkspaceName')}
      />
      <Labelled
        tx="TopicDetail.price"
        text={priceText(attach?.price, ` ${t('TelemedicineDetailScreen.vnDong').trim()}`)}
      />
      <Text style={[textStyles.quiet, { textAlign: 'right' }]}>{timeText(created_at)}</Text>
    </>
  );
};

const styles = StyleSheet.create({
  head: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  icon: { height: 28, width: 28 },
  name: { color: Colors.blue_primary, flex: 1 },
});
