import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../Components/IconButton';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useAppSelector } from '../../store/store';
import { Colors } from '../../utils/colors';
import { CareplanList } from './parts/CareplanList';
import { useCareplans, useInvitationCount } from './queries';
import type { CareplanParams } from './routes';
import { useListSearch } from './useListSearch';

export default function CareplanListNew() {
  const t = useText();
  const navigation = useNavigation<NativeStackNavigationProp<CareplanParams>>();
  const search = useListSearch();
  const plans = useCareplans(search.keyword);
  const invitations = useInvitationCount();

  useTabReset(() => {
    search.setText('');
    plans.refetch();
    invitations.refetch();
  });

  return (
    <CareplanList
      plans={plans}
      search={search}
      headerButton={
        <View>
          <IconButton
            icon={Images.USERS_TWO}
            label={t('CareplanListNew.pendingList')}
            onPress={() => navigation.navigate('CareplanPending')}
          />
          {invitations.data ? <Text style={styles.badge}>{invitations.data}</Text> : null}
        </View>
      }
    >
      <Pressable
        role="button"
        onPress={() => navigation.navigate('CareplanCreateStep1')}
        style={({ pressed }) => [styles.create, pressed && styles.pressed]}
      >
        <Image source={Images.ADD} tintColor={Colors.white} style={styles.plus} />
        <Text style={styles.createText}>{t('CareplanListNew.createPlan')}</Text>
      </Pressable>
    </CareplanList>
  );
}

/** The doctor came from another tab: the list starts afresh. */
const useTabReset = (reset: () => void) => {
  const signal = useAppSelector((state) => state.SettingReducer.resetHeaderCustom);
  const seen = useRef(signal);
  useEffect(() => {
    if (seen.current === signal) return;
    seen.current = signal;
    reset();
  });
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
