export type Analytics = {
  logEvent(name: string, properties?: Record<string, unknown>): void;
  setUserId(id: number): void;
  setUserProperties(properties: Record<string, unknown>): void;
};
