/**
 * Removes characters that reverse the writing direction, by which a program can be made to look
 * like a document.
 */
export const straightName = (name: string) => name.replace(/[\u202a-\u202e\u2066-\u2069]/g, '');
