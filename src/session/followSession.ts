import { onlineManager } from '@tanstack/react-query';
import { store } from '../store/store';
import { whenIdle } from '../utils/whenIdle';
import { attempt } from './attempt';
import { currentSession } from './currentSession';
import type { Service } from './Service';
import { services } from './services';
import { isLeaving } from './signOut';

let isFirstScreenDone = false;

/**
 * In milliseconds, until a service that couldn't start is tried again; doubled after each further
 * failure
 */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 300_000;

/** The values for which each service was last started: the session and what it follows */
const reasons = new Map<Service, unknown[]>();

const reasonOf = ({ isLocal, follows }: Service) => {
  const session = currentSession();
  const canStart = session && (isLocal || (onlineManager.isOnline() && isFirstScreenDone));
  return canStart ? [session, ...(follows?.(store.getState()) ?? [])] : [];
};

const isSame = (some: unknown[], others: unknown[] = []) =>
  some.length === others.length && some.every((value, index) => value === others[index]);

/** Retries by itself: nothing else might start the service again that day. */
const start = async (service: Service, reason: unknown[], pause = FIRST_PAUSE) => {
  const session = currentSession();
  if (!session || isLeaving() || reasons.get(service) !== reason) return;
  const hasStarted = await attempt(`Start, ${service.name}`, async () => {
    await service.start?.(session);
    return true;
  });
  if (!hasStarted) setTimeout(start, pause, service, reason, Math.min(2 * pause, LONGEST_PAUSE));
};

const startServices = () => {
  for (const service of services) {
    const reason = reasonOf(service);
    if (isSame(reason, reasons.get(service))) continue;
    reasons.set(service, reason);
    if (reason.length > 0) void start(service, reason);
  }
};

/** The first screen is drawn before the services connect. */
const giveFirstScreenItsTurn = () => {
  isFirstScreenDone = false;
  return whenIdle(() => {
    isFirstScreenDone = true;
    startServices();
  });
};

/** Starts the services with each session, and again when a value that they follow has changed. */
export const followSession = () => {
  let callOff: (() => void) | undefined;
  const follow = () => {
    if (isLeaving()) return;
    if (!currentSession()) {
      callOff?.();
      callOff = undefined;
    } else callOff ??= giveFirstScreenItsTurn();
    startServices();
  };
  const stops = [store.subscribe(follow), onlineManager.subscribe(follow)];
  follow();
  return () => {
    callOff?.();
    for (const stop of stops) stop();
  };
};
