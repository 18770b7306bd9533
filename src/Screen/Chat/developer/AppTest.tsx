/*
 * Runs the encryption demo at the press of a button and prints its progress. The identities are
 * loaded first, then runDemo opens a client for each through openClient and reports its steps back
 * here. Steps pile up in state as lines of text; a failure anywhere in the chain ends up in a
 * separate error line below them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { textStyles } from '../../../Components/texts/textStyles';
import { loadEThree } from '../../../platform/encryption/loadEThree';
import { keyStorage } from '../../../platform/secrets/keyStorage';
import { settings } from '../../../utils/settings';
import { loadDemoIdentities } from './queries';
import { runDemo } from './runDemo';

/**
 * The library asks for its token through a callback; here it gets the same one each time, so a
 * token is not renewed during a run.
 */
const openClient = async (token: string) => {
  const { EThree } = await loadEThree();
  return EThree.initialize(async () => token, {
    storage: keyStorage,
    address: settings.production.conversationURL,
  });
};

/** For developers: shows step by step whether the encryption works on this phone. */
export default function AppTest() {
  const [steps, setSteps] = useState<string[]>([]);
  const [error, setError] = useState('');

  const run = async () => {
    try {
      const identities = await loadDemoIdentities();
      // The update works from the latest list. This function keeps the `steps` of the render in
      // which it was pressed, so spreading that variable would let each new step replace the one
      // before.
      await runDemo(identities, openClient, (step) => setSteps((all) => [...all, step]));
    } catch (failure) {
      // The steps reported so far stay on screen, so the last of them tells where the run stopped.
      console.error('Encryption demo:', failure);
      setError(String(failure));
    }
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title="End-to-end encryption" />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={textStyles.reading}>
          Tap the button below to run the demo. If goes well, you should see status messages printed
          below...
        </Text>
        <PrimaryButton text="Run demo" onPress={run} />
        {steps.map((step, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: steps are only added, and may repeat
          <Text key={index} style={textStyles.strong}>
            {step}
          </Text>
        ))}
        {error ? (
          <Text role="alert" style={textStyles.strong}>
            {error}
          </Text>
        ) : null}
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
});
