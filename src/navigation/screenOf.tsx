import type { ComponentType } from 'react';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { type FailureProps, lazyPart } from '../Components/frame/lazyPart';
import { ScreenFrame } from '../Components/frame/ScreenFrame';
import { HeaderCustom } from '../Components/headers/HeaderCustom';
import { LoadFailed } from '../Components/lists/LoadFailed';
import type { ScreenEntry } from './route';

const FailedScreen = (failure: FailureProps) => (
  <ScreenFrame>
    <HeaderCustom showBack />
    <LoadFailed {...failure} />
  </ScreenFrame>
);

/** The screen of a route, loaded when it is first drawn. Call it once for each route. */
export const screenOf = ({ load }: ScreenEntry): ComponentType =>
  lazyPart(load, FailedScreen, <LoadingOverlay />);
