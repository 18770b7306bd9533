// A phone breaks long words by itself.
export {};
