/** Without the marks that turn letters around: by them a program looks like a document. */
export const straightName = (name: string) => name.replace(/[\u202a-\u202e\u2066-\u2069]/g, '');
