import type { PushData } from '../push/records';

/** The pushes that let an iPhone ring while the app is closed. Elsewhere the ordinary ones do. */
export const voipPush = {
  /** Hears also of what came before the app could listen. */
  listen(_handlers: { onPush(data: PushData): void; onToken(): void }) {},
  /** The device as these pushes know it. A simulator never gets a token. */
  token: (): string | undefined => undefined,
};
