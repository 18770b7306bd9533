const names = new Set([
  ...['title', 'name', 'username', 'content', 'description', 'text', 'note', 'address'],
  ...['email', 'phone', 'avatar', 'logo', 'image', 'url', 'majors'],
  ...['summary', 'stage', 'cure', 'relationship', 'background_diseases', 'reason_not_attend'],
  ...['identify_card', 'birthday'],
]);

/**
 * Whether a field holds a text in every record, as `note` does, and so `doctor_note`. Most of these
 * are written by colleagues. A measurement is one, too: "120/80".
 */
export const isTextField = (name: string) =>
  name === 'value' || names.has(name) || names.has(name.slice(name.lastIndexOf('_') + 1));
