/*
 * Shows the doctor's card, two groups of menu rows with the language picker between them, and the
 * app's version. The card takes its data from the session and adds the loaded profile only while
 * the store lacks a name or a code. Menu rows are plain descriptions drawn by AccountMenuItem.
 * Logging out takes two steps: the row opens the dialog, and the dialog's confirmation runs the
 * sign-out under the loading flag of the store.
 */
import { useFocusEffect } from '@react-navigation/native';
import Constants from 'expo-constants';
import { useCallback, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LanguagePicker } from '../../Components/language/LanguagePicker';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { type OwnScreen, useOwnScreen } from '../../navigation/useOwnScreen';
import { signOut } from '../../session/signOut';
import { useDoctor } from '../../session/useDoctor';
import { useDoctorInfo } from '../../session/useDoctorInfo';
import { setLoading, setTabStack } from '../../store/actions';
import { useAppDispatch } from '../../store/store';
import { callHotline } from '../../utils/callHotline';
import { Colors, getColor } from '../../utils/colors';
import { clearNewNotices, useHasNewNotices } from '../Notification/queries';
import { AccountMenuItem, type MenuItem } from './AccountMenuItem';
import { LogoutConfirmModal } from './LogoutConfirmModal';
import { menuRow } from './parts/menuRow';
import { ProfileCard } from './parts/ProfileCard';
import { useProfile } from './queries';

/**
 * A function, because navigate comes from a hook and is known only inside the screen. The order of
 * the list is the order on the screen.
 */
const firstGroup = (navigate: OwnScreen['navigate']): MenuItem[] => [
  {
    id: 1,
    icon: 'ACCOUNT_PERSON',
    content: 'AccountScreen.personalInformation',
    onPress: () => navigate('AccountDetail'),
  },
  {
    id: 2,
    icon: 'CALENDAR_4',
    content: 'SetupWorkingTimeSlot.title',
    onPress: () => navigate('SetupWorkingTimeSlot'),
  },
  {
    id: 3,
    icon: 'ACCOUNT_NOTIFICATION',
    content: 'NotificationScreen.title',
    // The notices are marked as seen before the screen changes. The call isn't awaited, so the way
    // there doesn't wait for the server.
    onPress: () => {
      clearNewNotices();
      navigate('NotificationTypeScreen');
    },
    leadsToNotices: true,
  },
  {
    id: 4,
    icon: 'ACCOUNT_PASSWORD',
    content: 'AccountScreen.changePassword',
    onPress: () => navigate('ChangePassword'),
    hasNoArrow: true,
  },
];

const hotline: MenuItem = {
  id: 6,
  icon: 'ACCOUNT_CALL',
  content: 'AccountScreen.hotline',
  onPress: callHotline,
  hasNoArrow: true,
};

/** A tab for doctors who only attend conferences; the others come here from their home. */
export default function AccountScreen() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const dispatch = useAppDispatch();
  const doctorInfo = useDoctorInfo();
  const doctor = useDoctor();
  // Both must be there: a doctor with a name but no code counts as incomplete, and his profile is
  // requested.
  const isComplete = !!doctorInfo.name && !!doctorInfo.code;
  // While the answer is missing, or if the request fails, profile is undefined and the card keeps
  // what the session knows.
  const { data: profile } = useProfile({ enabled: !isComplete });
  const hasNewNotices = useHasNewNotices();
  const [isConfirming, setConfirming] = useState(false);
  const [isPickerOpen, setPickerOpen] = useState(false);

  // Runs each time the screen gains focus, not just when it is first drawn. Without useCallback,
  // the effect would be a new one at each render and would dispatch again while the screen is
  // focused.
  useFocusEffect(
    useCallback(() => {
      dispatch(setTabStack('AccountScreen'));
    }, [dispatch]),
  );

  // The dialog closes first, then the loading flag covers the app until the sign-out has settled.
  // Because of finally, a failed sign-out lifts the cover as well.
  const leave = async () => {
    setConfirming(false);
    dispatch(setLoading(true));
    await signOut().finally(() => dispatch(setLoading(false)));
  };

  // Made inside the screen because it needs the state setter. Pressing the row only asks; nothing
  // ends before the dialog is confirmed.
  const logOut: MenuItem = {
    id: 7,
    icon: 'ACCOUNT_LOGOUT',
    content: 'AccountScreen.logOut',
    onPress: () => setConfirming(true),
  };

  // On the card, the profile is spread after the doctor, so where both have a field the loaded one
  // wins. The language picker always follows other rows, so it carries the dividing line without
  // an index.
  return (
    <ScreenFrame>
      {doctorInfo.is_conf_newuser ? null : (
        <HeaderCustom showBack title={t('AccountScreen.account')} fontSizeTitle={24} />
      )}
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <ProfileCard {...doctor} {...(isComplete ? undefined : profile)} />
        </View>
        <View style={styles.card}>
          {firstGroup(navigate).map((item, index) => (
            <AccountMenuItem key={item.id} item={item} index={index} unread={hasNewNotices} />
          ))}
          <LanguagePicker
            tx="AccountScreen.language"
            isOpen={isPickerOpen}
            onToggle={setPickerOpen}
            style={[menuRow.row, menuRow.line]}
          >
            <Image source={Images.ACCOUNT_LANGUAGE} style={menuRow.icon} />
            <TranslatedText tx="AccountScreen.language" style={menuRow.text} />
          </LanguagePicker>
        </View>
        <View style={styles.card}>
          {[hotline, logOut].map((item, index) => (
            <AccountMenuItem key={item.id} item={item} index={index} />
          ))}
        </View>
        <TranslatedText
          text={`${t('AccountScreen.version')}${Constants.expoConfig?.version} `}
          style={styles.version}
        />
      </ScrollView>
      <LogoutConfirmModal
        visible={isConfirming}
        onClose={() => setConfirming(false)}
        onConfirm={leave}
      />
    </ScreenFrame>
  );
}

/**
 * The rows reach the edges of their card, so overflow has to be hidden for a pressed row to keep
 * within the rounded corners.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: getColor('screen-backround') },
  content: { gap: 16, padding: 16 },
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    overflow: 'hidden',
  },
  version: { ...textStyles.quiet, alignSelf: 'center' },
});
