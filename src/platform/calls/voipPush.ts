import type { PushData } from '../push/records';

/** The pushes that let an iPhone ring while the app is closed. Elsewhere the ordinary ones do. */
export const voipPush = {
  /** Hears also of what came before the app could listen. */
  listen(_handlers: { onPush(data: PushData): void; onToken(): void }) {},
  /**
   * Whether calls may ring. The phone remembers it for pushes that come while the app is closed: the
   * voice service may not have heard yet that the doctor has signed out.
   */
  allow(_mayRing: boolean) {},
  /** The device as these pushes know it. A simulator never gets a token. */
  token: (): string | undefined => undefined,
};
