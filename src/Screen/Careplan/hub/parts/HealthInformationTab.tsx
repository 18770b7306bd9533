/*
 * Turns a plan or one of its earlier states into one row for each entry of healthFields. Above
 * them stands the time of the last change, joined to the main doctor's picture and name when he is
 * the one signed in. The bar for updates follows only where the caller asks for it.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CareplanHistoryEntry, PersonDisease } from '../../../../api/records/carePlans';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useAppUserStore } from '../../../../session/AppUserStore';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { DAY, TIME } from '../../../../utils/timeFormats';
import { healthFields } from '../../records';
import { mainDoctorOf } from '../records';
import { InfoRow } from './InfoRow';
import { UpdateBar } from './UpdateBar';

/**
 * Only a full PersonDisease may come with showAction, because UpdateBar gets the plan. Checking
 * showAction narrows carePlan to that type.
 */
type Props =
  | { carePlan: PersonDisease; showAction: true }
  | { carePlan: CareplanHistoryEntry; showAction?: false };

/** What a plan says of the patient's health, now or at an earlier time. */
export const HealthInformationTab = ({ carePlan, showAction }: Props) => {
  const t = useText();
  const accountId = useAppUserStore(({ info }) => info.user?.id);
  const mainDoctor = mainDoctorOf(carePlan.care_team);
  // The account is compared with user_id, not with the doctor's own id. Testing mainDoctor first
  // also lets the markup below use him without another check.
  const isOwn = !!mainDoctor && mainDoctor.user_id === accountId;
  const { updated_at } = carePlan;
  // Built once for two places: below the doctor's name, or alone with its own padding. A plan
  // without updated_at has neither.
  const lastChange = updated_at ? (
    <Text style={textStyles.quiet}>
      {t('CareplanParticipatingDetail.updatedAt', {
        value: hospitalTime(updated_at).format(`${TIME}, ${DAY}`),
      })}
    </Text>
  ) : null;

  return (
    <View>
      {isOwn ? (
        <View style={styles.doctor}>
          <Avatar path={mainDoctor.user?.avatar} fallback={Images.AVATAR} size={48} />
          <View style={styles.texts}>
            <Text style={textStyles.heading}>{mainDoctor.name}</Text>
            <TranslatedText tx="common.mainDoctor" style={textStyles.quiet} />
            {lastChange}
          </View>
        </View>
      ) : (
        lastChange && <View style={styles.change}>{lastChange}</View>
      )}
      {healthFields.map(({ tx, name }) => (
        <InfoRow key={name} tx={tx} value={carePlan[name]} />
      ))}
      {showAction ? <UpdateBar carePlan={carePlan} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  doctor: { alignItems: 'center', flexDirection: 'row', gap: 12, padding: 16, paddingBottom: 4 },
  texts: { flex: 1, gap: 2 },
  change: { paddingHorizontal: 16, paddingTop: 16 },
});
