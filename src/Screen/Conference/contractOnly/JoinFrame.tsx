/*
 * Puts a dark full-screen frame with a back button and a title around whatever it is given.
 * Background and header share one colour, and the header's border is off, so the two look like one
 * surface. The children come right below the header and bring their own padding and scrolling.
 */
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { roomColors } from '../room/roomColors';

/** A screen before a conference room, as dark as the room itself */
export const JoinFrame = ({ title, children }: { title: string; children: ReactNode }) => (
  <SafeAreaView style={styles.frame}>
    <StatusBar style="light" />
    <HeaderCustom
      showBack
      showBorder={false}
      title={title}
      customStyle={styles.header}
      customTitleStyle={styles.title}
      customBackIconStyle={styles.icon}
    />
    {children}
  </SafeAreaView>
);

const styles = StyleSheet.create({
  frame: { backgroundColor: roomColors.background, flex: 1 },
  header: { backgroundColor: roomColors.background },
  title: { color: roomColors.text },
  icon: { tintColor: roomColors.text },
});
