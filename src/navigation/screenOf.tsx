import type { ComponentType } from 'react';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { type FailureProps, lazyPart } from '../Components/frame/lazyPart';
import { ScreenFrame } from '../Components/frame/ScreenFrame';
import { HeaderCustom } from '../Components/headers/HeaderCustom';
import { LoadFailed } from '../Components/lists/LoadFailed';
import { ComingSoonScreen } from './ComingSoonScreen';
import type { RouteEntry } from './route';

const FailedScreen = (failure: FailureProps) => (
  <ScreenFrame>
    <HeaderCustom showBack />
    <LoadFailed {...failure} />
  </ScreenFrame>
);

/** The screen of a route, loaded when it is first drawn. Call it once for each route. */
export const screenOf = ({ load }: RouteEntry): ComponentType =>
  load ? lazyPart(load, FailedScreen, <LoadingOverlay />) : ComingSoonScreen;
