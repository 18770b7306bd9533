import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { LoadingOrFailed } from '../../../Components/lists/LoadingOrFailed';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { navigate } from '../../../navigation/navigationService';
import { usePlan } from '../plan';
import { AddVitalSignValueModal } from './AddVitalSignValueModal';
import { VitalSignTile } from './parts/VitalSignTile';
import { useWatchedSigns } from './queries';
import type { VitalSign } from './records';

/** The latest values of what is watched on a plan. */
export default function VitalSigns() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const signs = useWatchedSigns(plan);
  const [measured, setMeasured] = useState<VitalSign>();

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('CareplanParticipatingDetail.VitalSign.title')}
        RightComponents={
          <IconButton
            icon={Images.SETTING_GRAY_2}
            label={t('SettingParameter.title')}
            size={40}
            onPress={() =>
              navigate('SettingVitalSigns', {
                person_diseases_id: plan.planId,
                person_id: plan.personId,
              })
            }
          />
        }
      />
      {signs.data ? (
        <FlatList
          data={signs.data}
          numColumns={2}
          keyExtractor={({ code }) => code}
          renderItem={({ item }) => (
            <VitalSignTile
              item={item}
              onOpen={() => navigate('VitalSignDetail', { bigItem: item })}
              onAdd={() => setMeasured(item)}
            />
          )}
          ListEmptyComponent={<EmptyList />}
          refreshing={signs.isRefetching}
          onRefresh={() => void signs.refetch()}
          contentContainerStyle={styles.list}
        />
      ) : (
        <LoadingOrFailed query={signs} />
      )}
      <AddVitalSignValueModal item={measured} onClose={() => setMeasured(undefined)} />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { padding: 10 } });
