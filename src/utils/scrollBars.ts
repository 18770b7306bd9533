// A phone shows them above the list, and only while it moves.
export {};
