import { type ComponentType, lazy, Suspense, useReducer, useState } from 'react';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../Components/frame/ScreenFrame';
import { HeaderCustom } from '../Components/headers/HeaderCustom';
import { LoadFailed } from '../Components/lists/LoadFailed';
import { NETWORK_ERROR } from '../utils/isNetworkFailure';
import { ComingSoonScreen } from './ComingSoonScreen';
import type { RouteEntry } from './route';

type Reload = { onReload: () => void };

/** In the browser a screen's code comes over the network, too. */
const NotLoaded = ({ onReload }: Reload) => (
  <ScreenFrame>
    <HeaderCustom showBack />
    <LoadFailed error={{ message: NETWORK_ERROR }} onReload={onReload} />
  </ScreenFrame>
);

/** The screen of a route, loaded when it is first drawn. Call it once for each route. */
export const screenOf = ({ load }: RouteEntry): ComponentType => {
  if (!load) return ComingSoonScreen;
  let hasFailed = false;
  const open = () => {
    hasFailed = false;
    return lazy(() =>
      (load() as Promise<{ default: ComponentType<Reload> }>).catch(() => {
        hasFailed = true;
        return { default: NotLoaded };
      }),
    );
  };
  let Screen = open();
  return () => {
    // Each opening is a new attempt.
    useState(() => {
      if (hasFailed) Screen = open();
    });
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    const reload = () => {
      Screen = open();
      redraw();
    };
    return (
      <Suspense fallback={<LoadingOverlay />}>
        <Screen onReload={reload} />
      </Suspense>
    );
  };
};
