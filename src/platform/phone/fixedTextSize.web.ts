// Texts in the browser have the size that the styles give them.
export {};
