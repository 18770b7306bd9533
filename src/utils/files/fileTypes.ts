type Text = string | null | undefined;

const DOCUMENT = /^(7z|csv|dcm|docx?|od[pst]|pdf|pptx?|rar|rtf|txt|xlsx?|zip)$/i;
const PICTURE = /^(jpe?g|png|gif|heic|webp|svg)$/i;

/** Of what a program sends, which stands in the path itself: "/download.do?file=a.pdf&key=b" */
const ASKED_FOR = /\.(pdf|jpe?g|png|gif|heic)(?![\w./-])/i;

/** The ending of a name, or of the file behind a web address; a page has none. */
export const endingOf = (name: Text) => {
  const [, path = name, query] = name?.match(/^https?:\/\/[^/?#]*([^?#]*)([^#]*)/i) ?? [];
  const ending = path?.match(/\.([^./]*)$/)?.[1]?.trimEnd() ?? '';
  const isFile = [DOCUMENT, PICTURE, videoExtRegex].some((kind) => kind.test(ending));
  return (!isFile && query?.match(ASKED_FOR)?.[1]) || ending;
};

// Stored names are compared as they are written: other spellings open as files of no known kind.

export const isPdf = (name: Text) => /^(pdf|PDF)$/.test(endingOf(name));

export const isDocFile = (name: Text) => /^(docs?|DOCS?)$/.test(endingOf(name));

/** Of those that no web page shows: a phone's browser leaves most among the downloads. */
export const isDocument = (name: Text) => DOCUMENT.test(endingOf(name));

export const isImage = (name: Text) =>
  /^(jpeg|jpg|png|gif|heic|JPEG|JPG|PNG|HEIC)$/.test(endingOf(name));

export const videoExtRegex =
  /(mp4|avi|wmv|mov|flv|mkv|webm|vob|ogv|m4v|3gp|3g2|mpeg|mpg|m2v|svi|3gpp|3gpp2|mxf|roq|nsv|f4v|f4p|f4a|f4b)$/im;

const pickedKinds = { '.document': 'docx', '.sheet': 'xlsx', msword: 'doc', pdf: 'pdf' };

/** By the MIME type that a picker gives. */
export const getExtensionFromLocalFile = (type: Text) =>
  Object.entries(pickedKinds).find(([part]) => type?.includes(part))?.[1] ?? null;

export const getExtensionFromRemoteFile = (address: Text) => {
  const kind = /^(docx?|pdf|ppt|xls|zip)/i.exec(endingOf(address))?.[0].toLowerCase();
  if (kind) return kind === 'xls' ? 'xlsx' : kind;
  return /^https?:/i.test(address ?? '') ? 'url' : null;
};

/** The whole name when it has no ending */
export const getFileExtention = (name: string) => (name.includes('.') ? endingOf(name) : name);

/** Whether a document opens as a PDF or as a web page. */
export const checkFile = (name: string) =>
  endingOf(name).toLowerCase() === 'pdf' ? 'pdf' : 'link';

export const getFileName = (path: string) => path.replace(/^.*[\\/]/s, '');
