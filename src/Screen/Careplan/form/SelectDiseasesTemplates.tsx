/*
 * Lets the doctor search the plan templates, mark one and apply it. Unlike a picker that answers
 * on the first tap, this one keeps the marked template in its state, and the button sends it to
 * the route's onSet. Applying without a mark is allowed and answers with an empty string, which
 * the caller must read as no template.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import type { DiseasesTemplate } from '../../../api/records/carePlans';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Card } from '../../../Components/frame/Card';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import type { CareplanParams } from '../routes';
import { PickerFrame } from './parts/PickerFrame';
import { pickerStyles } from './parts/pickerStyles';
import { useTemplates } from './queries';

export default function SelectDiseasesTemplates() {
  const answer = usePickerAnswer(
    useRoute<RouteProp<CareplanParams, 'SelectDiseasesTemplates'>>().params.onSet,
  );
  const [search, setSearch] = useState('');
  // The whole template is kept, not just its id, so it can still be applied after a new search has
  // removed it from the list. It starts empty, even if a template was applied on an earlier visit.
  const [chosen, setChosen] = useState<DiseasesTemplate>();
  const templates = useTemplates(search);

  return (
    <PickerFrame
      title="Chọn mẫu Hồ sơ sức khỏe"
      onSearch={setSearch}
      button={<PrimaryButton text="Áp dụng" onPress={() => answer(chosen ?? '')} />}
    >
      <PagedList
        pages={templates}
        role="radiogroup"
        keyOf={({ id }) => id}
        contentStyle={pickerStyles.list}
        renderRow={(template) => {
          // Compared by id, as a reload may bring the same template as another object.
          const isChosen = template.id === chosen?.id;
          return (
            <Card
              role="radio"
              aria-checked={isChosen}
              onPress={() => setChosen(template)}
              style={pickerStyles.card}
            >
              <Text style={[pickerStyles.name, pickerStyles.texts]}>{template.diseases_name}</Text>
              {isChosen ? <Image source={Images.CHECKED} style={styles.tick} /> : null}
            </Card>
          );
        }}
      />
    </PickerFrame>
  );
}

const styles = StyleSheet.create({ tick: { height: 24, width: 24 } });
