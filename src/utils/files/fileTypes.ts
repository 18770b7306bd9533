type Text = string | null | undefined;

// Stored names are compared as they are written: other spellings open as files of no known kind.

export const isPdf = (name: Text) => /\.(pdf|PDF)$/.test(name ?? '');

export const isDocFile = (name: Text) => /\.(docs?|DOCS?)$/.test(name ?? '');

/** Of those that no web page shows: a phone's browser leaves most among the downloads. */
export const isDocument = (name: Text) =>
  /\.(7z|csv|dcm|docx?|od[pst]|pdf|pptx?|rar|rtf|txt|xlsx?|zip)$/i.test(name ?? '');

export const isImage = (name: Text) =>
  /\.(jpeg|jpg|png|gif|heic|JPEG|JPG|PNG|HEIC)$/.test(name ?? '');

export const videoExtRegex =
  /(mp4|avi|wmv|mov|flv|mkv|webm|vob|ogv|m4v|3gp|3g2|mpeg|mpg|m2v|svi|3gpp|3gpp2|mxf|roq|nsv|f4v|f4p|f4a|f4b)$/im;

const firstMatch = <Kind>(text: Text, table: [part: string, kind: Kind][]) =>
  table.find(([part]) => text?.includes(part))?.[1] ?? null;

/** By the MIME type that a picker gives. */
export const getExtensionFromLocalFile = (type: Text) =>
  firstMatch(type, [
    ['.document', 'docx'],
    ['.sheet', 'xlsx'],
    ['msword', 'doc'],
    ['pdf', 'pdf'],
  ]);

export const getExtensionFromRemoteFile = (address: Text) =>
  firstMatch(address?.toLowerCase(), [
    ['.docx', 'docx'],
    ['.xls', 'xlsx'],
    ['.doc', 'doc'],
    ['.pdf', 'pdf'],
    ['.ppt', 'ppt'],
    ['.zip', 'zip'],
    ['https://', 'url'],
    ['http://', 'url'],
  ]);

/** The text after the last dot; the whole text when it has none. */
export const getFileExtention = (name: string) => name.slice(name.lastIndexOf('.') + 1);

/** The same as a match, which is missing when there is no dot. */
export const getExtention = (name: string) => name.match(/(?<=\.)[^.]*$/);

/** Whether a document opens as a PDF or as a web page. */
export const checkFile = (name: string) =>
  getExtention(name)?.[0].toLowerCase() === 'pdf' ? 'pdf' : 'link';

export const getFileName = (path: string) => path.replace(/^.*[\\/]/s, '');
