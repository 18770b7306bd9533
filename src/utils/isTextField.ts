const names = new Set([
  ...['title', 'name', 'username', 'content', 'description', 'text', 'note', 'address'],
  ...['email', 'phone', 'avatar', 'logo', 'image', 'url', 'file_url', 'file_name'],
]);

/** Whether a field holds a text in every record. Most of these are written by colleagues. */
export const isTextField = (name: string) => names.has(name);
