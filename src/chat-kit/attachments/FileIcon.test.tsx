/*
 * Draws the icon once for each MIME type in the list and expects that nothing throws. The last
 * type fits no pattern in FileIcon, so the generic badge is covered as well.
 */
import { render } from '@testing-library/react-native';
import { FileIcon } from './FileIcon';

// A picture that can't be drawn takes the whole conversation with it.
it.each([
  ...['application/pdf', 'application/rtf', 'application/zip', 'application/gzip'],
  ...['application/vnd.rar', 'application/x-7z-compressed', 'application/x-tar'],
  ...['text/plain', 'text/csv', 'text/html', 'text/markdown', 'audio/mp4', 'video/mp4'],
  ...['application/msword', 'application/vnd.ms-excel', 'application/vnd.ms-powerpoint'],
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/vnd.oasis.opendocument.text',
  'application/dicom',
])('draws a picture for %s', (type) => {
  // The drawing stands inside a function, so that the matcher can catch what it throws.
  expect(() => render(<FileIcon mimeType={type} />)).not.toThrow();
});
