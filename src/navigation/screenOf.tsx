import { type ComponentType, lazy, Suspense, useReducer } from 'react';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../Components/frame/ScreenFrame';
import { LoadFailed } from '../Components/lists/LoadFailed';
import { ComingSoonScreen } from './ComingSoonScreen';
import type { RouteEntry } from './route';

type Reload = { onReload: () => void };

/** In the browser a screen's code comes over the network, too. */
const NotLoaded = (reload: Reload) => (
  <ScreenFrame style={{ justifyContent: 'center' }}>
    <LoadFailed {...reload} />
  </ScreenFrame>
);

/** The screen of a route, loaded when it is first drawn. Call it once for each route. */
export const screenOf = ({ load }: RouteEntry): ComponentType => {
  if (!load) return ComingSoonScreen;
  const open = () =>
    lazy(() =>
      (load() as Promise<{ default: ComponentType<Reload> }>).catch(() => ({ default: NotLoaded })),
    );
  let Screen = open();
  return () => {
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
