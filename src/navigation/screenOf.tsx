import { type ComponentType, lazy, Suspense } from 'react';
import { LoadingOverlay } from '../Components/Loading/LoadingOverlay';
import { ComingSoonScreen } from './ComingSoonScreen';
import type { RouteEntry } from './route';

/** The screen of a route, loaded when it is first drawn. Call it once for each route. */
export const screenOf = ({ load }: RouteEntry): ComponentType => {
  if (!load) return ComingSoonScreen;
  const Screen = lazy(load);
  return () => (
    <Suspense fallback={<LoadingOverlay />}>
      <Screen />
    </Suspense>
  );
};
