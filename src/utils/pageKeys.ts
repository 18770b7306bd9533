// A phone has no keys to move with.
export {};
