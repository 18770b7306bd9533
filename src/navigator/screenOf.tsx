import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { type FailureProps, lazyPart } from '../Components/frame/lazyPart';
import { ScreenFrame } from '../Components/frame/ScreenFrame';
import { HeaderCustom } from '../Components/headers/HeaderCustom';
import { LoadFailed } from '../Components/lists/LoadFailed';
import type { ScreenEntry } from '../navigation/route';

type PlaceProps = { isTab?: boolean; children: ReactNode };

/** Stands for a screen that isn't there: the way back is where the screen itself will have it. */
const Place = ({ isTab, children }: PlaceProps) => (
  <ScreenFrame>
    <HeaderCustom showBack={!isTab} showBorder={!isTab} />
    <View style={styles.content}>{children}</View>
  </ScreenFrame>
);

const FailedScreen = (failure: FailureProps) => (
  <Place>
    <LoadFailed {...failure} />
  </Place>
);

const FailedTab = (failure: FailureProps) => (
  <Place isTab>
    <LoadFailed {...failure} />
  </Place>
);

const waitingScreen = (
  <Place>
    <LoadingOverlay />
  </Place>
);

const waitingTab = (
  <Place isTab>
    <LoadingOverlay />
  </Place>
);

/** The screen of a route, loaded when it is first drawn. Call it once for each route. */
export const screenOf = ({ load }: ScreenEntry): ComponentType =>
  lazyPart(load, FailedScreen, waitingScreen);

/** The same for a tab, from which no way leads back. */
export const tabOf = ({ load }: ScreenEntry): ComponentType =>
  lazyPart(load, FailedTab, waitingTab);

const styles = StyleSheet.create({ content: { flex: 1 } });
