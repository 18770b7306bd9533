// A phone shows by itself where one types.
export {};
