import { useEffect, useRef } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../Components/IconButton';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { navigate } from '../../navigation/navigationService';
import { useAppSelector } from '../../store/store';
import { Colors } from '../../utils/colors';
import { CareplanList } from './parts/CareplanList';
import { useCareplanReload, useCareplans, useInvitationCount } from './queries';
import { useListSearch } from './useListSearch';

export default function CareplanListNew() {
  const t = useText();
  const search = useListSearch();
  const { data: invitations } = useInvitationCount();
  const reload = useCareplanReload();

  const visit = useTabVisit(() => {
    search.setOpen(false);
    search.setText('');
    reload();
  });

  return (
    <CareplanList
      key={visit}
      plans={useCareplans(search.keyword)}
      search={search}
      headerButton={
        <View>
          <IconButton
            icon={Images.USERS_TWO}
            label={t('CareplanListNew.pendingList')}
            onPress={() => navigate('CareplanPending')}
          />
          {invitations ? <Text style={styles.badge}>{invitations}</Text> : null}
        </View>
      }
    >
      <Pressable
        role="button"
        onPress={() => navigate('CareplanCreateStep1')}
        style={({ pressed }) => [styles.create, pressed && styles.pressed]}
      >
        <Image source={Images.ADD} tintColor={Colors.white} style={styles.plus} />
        <Text style={styles.createText}>{t('CareplanListNew.createPlan')}</Text>
      </Pressable>
    </CareplanList>
  );
}

/** Starts afresh when the doctor comes from another tab; the answer differs from visit to visit. */
const useTabVisit = (start: () => void) => {
  const signal = useAppSelector((state) => state.SettingReducer.resetHeaderCustom);
  const seen = useRef(signal);
  useEffect(() => {
    if (seen.current === signal) return;
    seen.current = signal;
    start();
  });
  return String(signal);
};

const styles = StyleSheet.create({
  badge: {
    backgroundColor: '#F04438',
    borderRadius: 9,
    color: Colors.white,
    fontFamily: FontPicker.bold,
    fontSize: 11,
    lineHeight: 18,
    minWidth: 18,
    overflow: 'hidden',
    paddingHorizontal: 4,
    pointerEvents: 'none',
    position: 'absolute',
    right: -6,
    textAlign: 'center',
    top: -4,
  },
  create: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 16,
    bottom: 16,
    flexDirection: 'row',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 20,
    position: 'absolute',
    right: 16,
  },
  pressed: { opacity: 0.8 },
  plus: { height: 20, width: 20 },
  createText: { color: Colors.white, fontFamily: FontPicker.bold, fontSize: 15 },
});
