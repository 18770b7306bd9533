/*
 * Maps a MIME type to the name of a badge by going down a list of patterns, and draws that badge.
 * An exact "application/vnd.ms-excel" gives XLS, while one that goes on after a dot gives XLSX.
 */
import { FileBadge, type FileBadgeName } from '../icons/FileBadge';

/** By MIME type. The first that fits counts. */
const kinds: [types: RegExp, badge: FileBadgeName][] = [
  [/^audio\//, 'Audio'],
  [/^video\//, 'Video'],
  [/\/pdf$/, 'PDF'],
  [/\/rtf$/, 'RTF'],
  [/\/vnd\.rar$/, 'RAR'],
  [/\/x-7z-compressed$/, 'SEVEN_Z'],
  [/\/csv$/, 'CSV'],
  [/\/html$/, 'HTML'],
  [/\/markdown$/, 'MD'],
  [/\/plain$/, 'TXT'],
  [/\/g?zip$/, 'ZIP'],
  [/\/x-(archive|tar|compress|bzip|lzip|lz4|lzma|lzop|xz|webarchive)$/, 'TAR'],
  [/\/msword/, 'DOC'],
  [/opendocument\.text/, 'ODT'],
  [/\.wordprocessingml\.|\/vnd\.ms-word\./, 'DOCX'],
  [/\.spreadsheetml\.|\/vnd\.ms-excel\./, 'XLSX'],
  [/\/vnd\.ms-excel$|opendocument\.spreadsheet/, 'XLS'],
  [/\.presentationml\.|\/vnd\.ms-powerpoint\./, 'PPTX'],
  [/\/vnd\.ms-powerpoint$|opendocument\.presentation/, 'PPT'],
];

/**
 * A missing type becomes an empty string, which fits no pattern, and so ends at GenericFile.
 */
const badgeOf = (type = '') => kinds.find(([types]) => types.test(type))?.[1] ?? 'GenericFile';

/**
 * Without a size, or with 0, no width or height is handed to the badge.
 */
type Props = { mimeType?: string; size?: number };

/** The picture of a file's kind */
export const FileIcon = ({ mimeType, size }: Props) => (
  <FileBadge name={badgeOf(mimeType)} {...(size && { width: size, height: size })} />
);
