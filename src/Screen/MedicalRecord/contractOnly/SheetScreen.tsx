/*
 * Shows the HTML that the route brings in its `data` param, in a scrolling page under a fixed
 * Vietnamese title. Nothing is fetched here: the screen before must hand over the whole text.
 * Missing params are tolerated and pass undefined on to `HtmlView`.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { HtmlView } from '../../../Components/texts/HtmlView';
import type { MedicalRecordParams } from '../routes';

/** The sheet of a visit as the clinic has written it. */
export default function SheetScreen() {
  const { params } = useRoute<RouteProp<MedicalRecordParams, 'ViewHTML'>>();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title="Phiếu khám bệnh" />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ padding: 16 }}>
        <HtmlView html={params?.data} />
      </ScrollView>
    </ScreenFrame>
  );
}
