/*
 * Shows the watched signs of a plan as tiles and joins two queries to do so: one brings the latest
 * values without their times, the other the recent readings that supply those times. Both are
 * merged into one query-like object, so loading, errors and pull-to-refresh treat them as a unit.
 * When the values change after the first load, an effect fetches the readings again to keep the
 * times in step. A tile leads to the sign's detail screen or opens the modal that adds a value.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { TextButton } from '../../../Components/buttons/TextButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { usePlan } from '../plan';
import { AddVitalSignValueModal } from './AddVitalSignValueModal';
import { VitalSignTile } from './parts/VitalSignTile';
import { useRecentReadings, useWatchedSigns } from './queries';
import type { VitalSign } from './records';

/** The latest values of what is watched on a plan. */
export default function VitalSigns() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const signs = useWatchedSigns(plan);
  // A plan without a person id borrows it from the first loaded sign; until then it is undefined
  // and the readings query stays disabled.
  const personId = plan.personId ?? signs.data?.[0]?.person_id;
  const readings = useRecentReadings(personId);
  // The older of the two update times counts: values from 10:05 with readings from 10:00 are shown
  // as of 10:00.
  const shown = {
    ...signs,
    // Without their times, last week's values stand there like today's.
    error: signs.error ?? readings.error,
    dataUpdatedAt: Math.min(signs.dataUpdatedAt, readings.dataUpdatedAt),
    // A manual refetch runs even a disabled query, so without the check a request with an empty
    // person id would go out.
    refetch: () => Promise.all([signs.refetch(), personId && readings.refetch()]),
  };
  // Holds the sign to add a value for, and doubles as the modal's visibility: undefined means
  // closed.
  const [measured, setMeasured] = useState<VitalSign>();

  // Joined to one string, the values compare by content, so a refetch that brings the same ones
  // doesn't run the effect.
  const values = signs.data?.map(({ value }) => value).join();
  const known = useRef(values);
  // An effect event sees the current query without being a dependency. With cancelRefetch off, a
  // request already under way is used instead of being started again.
  const readTimes = useEffectEvent(() => void readings.refetch({ cancelRefetch: false }));
  // Until the next reading, a new value would seem older than a week.
  useEffect(() => {
    // Undefined marks the first load, when the readings are fetched anyway. Later, "120/80,36.5"
    // turning into "130/85,36.5" asks for them again.
    if (known.current !== undefined && known.current !== values) readTimes();
    known.current = values;
  }, [values]);

  const openSettings = () =>
    navigate('SettingVitalSigns', { person_diseases_id: plan.planId, person_id: plan.personId });

  // The patient may have measured all the same: "no data" could hide an emergency.
  const nothingWatched = (
    <EmptyList label={t('CareplanParticipatingDetail.VitalSign.noneWatched')}>
      <TextButton tx="SettingParameter.title" onPress={openSettings} />
    </EmptyList>
  );

  return (
    <ScreenFrame>
      <PatientHeader
        of={plan}
        title={t('CareplanParticipatingDetail.VitalSign.title')}
        RightComponents={
          <IconButton
            icon={Images.SETTING_GRAY_2}
            label={t('SettingParameter.title')}
            size={40}
            onPress={openSettings}
          />
        }
      />
      <PagedList
        header={
          <Loaded isPart query={shown} empty={nothingWatched}>
            {(watched) => (
              <View style={styles.tiles}>
                {watched.map((sign) => (
                  <VitalSignTile
                    key={sign.code}
                    item={sign}
                    readings={readings.data}
                    onOpen={() =>
                      navigate('VitalSignDetail', {
                        bigItem: sign,
                        person_diseases_id: plan.planId,
                      })
                    }
                    onAdd={() => setMeasured(sign)}
                  />
                ))}
              </View>
            )}
          </Loaded>
        }
        onRefresh={shown.refetch}
      />
      <AddVitalSignValueModal
        visible={!!measured}
        item={measured}
        onClose={() => setMeasured(undefined)}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', padding: 10 },
});
