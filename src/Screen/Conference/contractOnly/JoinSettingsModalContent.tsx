/*
 * Lists the room settings as switches, with a reset button and the app's version below. Values are
 * read from the shared settings store and each switch writes its own flag straight back, so there
 * is nothing to save or cancel when the sheet closes. The first two switches show the opposite of
 * what is stored.
 */
import { nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { SwitchRow } from '../../../Components/forms/SwitchRow';
import { resetRoomSettings, useRoomSettings } from '../../../store/roomSettings';
import { roomColors } from '../room/roomColors';
import { roomTexts } from '../room/roomTexts';

/**
 * These flags say "enabled" but the labels say "muted", so both reading and writing negate: with
 * isAudioEnabled true the switch is off, and turning it on stores false.
 */
const devices = [
  ['isAudioEnabled', 'Join with Muted Audio'],
  ['isVideoEnabled', 'Join with Muted Video'],
] as const;

/**
 * Platforms other than these two get the empty default, and so no extra switches.
 */
const ofPhones = {
  ios: [
    ['musicMode', 'Music Mode'],
    ['audioMixer', 'Audio Mixer'],
  ],
  android: [
    ['softwareDecoder', 'Software Decoder'],
    ['autoResize', 'Auto Resize'],
  ],
  default: [],
} as const;

/**
 * The order here is the order on the screen; the platform's own switches come third. Each flag
 * must be a key of the room settings, and `as const` lets the compiler check that.
 */
const switches = () => [
  ['mirrorCamera', 'Mirror Camera'] as const,
  ['skipPreview', 'Skip Preview'] as const,
  ...(Platform.select<(typeof ofPhones)[keyof typeof ofPhones]>(ofPhones) ?? []),
  ['autoSimulcast', 'Auto Simulcast'] as const,
  ['showStats', 'Show RTC Stats'] as const,
  ['showHLSStats', 'Show HLS Stats'] as const,
];

/**
 * Either part may be missing and is then left out: "1.2 (34)", or just "1.2".
 */
const version = () =>
  [Constants.expoConfig?.version, nativeBuildVersion && `(${nativeBuildVersion})`]
    .filter(Boolean)
    .join(' ');

/** How the doctor comes into conference rooms, and what he sees there */
export const JoinSettingsModalContent = () => {
  const settings = useRoomSettings();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {devices.map(([flag, label]) => (
        <SwitchRow
          key={flag}
          label={label}
          color={roomColors.text}
          isOn={!settings[flag]}
          onSwitch={(isMuted) => useRoomSettings.setState({ [flag]: !isMuted })}
        />
      ))}
      {switches().map(([flag, label]) => (
        <SwitchRow
          key={flag}
          label={label}
          color={roomColors.text}
          isOn={settings[flag]}
          onSwitch={(isOn) => useRoomSettings.setState({ [flag]: isOn })}
        />
      ))}
      <View style={styles.line} />
      <Touchable onPress={resetRoomSettings} style={styles.reset}>
        <Text style={roomTexts.link}>Reset to Defaults</Text>
      </Touchable>
      <View style={styles.line} />
      <Text style={roomTexts.quiet}>App Version {version()}</Text>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: { gap: 4, padding: 16, paddingBottom: 32 },
  line: { backgroundColor: roomColors.border, height: 1, marginVertical: 8 },
  reset: { justifyContent: 'center', minHeight: 44 },
});
