import { afterEach } from 'node:test';
import type { Platform } from './Handset.ts';
import { Phone } from './Phone.ts';

/** Phones for the journeys of one file. They end with their journey, which fails by their faults. */
export const phones = (server: () => string) => {
  const open = new Set<Phone>();

  afterEach(() => {
    const ended = [...open];
    open.clear();
    try {
      for (const phone of ended) phone.check();
    } finally {
      for (const phone of ended) phone.throwAway();
    }
  });

  const startPhone = (platform: Platform = 'android') => {
    const phone = new Phone(server(), platform);
    open.add(phone);
    return phone;
  };

  const signIn = async (email?: string, platform?: Platform) => {
    const phone = startPhone(platform);
    await phone.signIn(email);
    return phone;
  };

  return { startPhone, signIn };
};
