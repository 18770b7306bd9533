// A finger doesn't point before it presses, and a phone shows scroll bars only while a list moves.
export {};
