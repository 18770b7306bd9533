/** The kit's own texts. They are English in every language of the app. */
type KitText =
  | 'Allow access to your Gallery'
  | 'Please enable access to your photos and videos so you can share them.'
  | 'Allow camera access in device settings'
  | 'Device camera is used to take photos or videos.'
  | 'Cancel'
  | 'Open Settings'
  | 'Select More Photos'
  | 'Loading messages...'
  | 'Error loading channel list...'
  | 'Error loading messages for this channel...'
  | 'Error loading'
  | 'Reconnecting...'
  | 'Error while loading, please reload/refresh'
  | "Let's start chatting!"
  | 'How about sending your first message to a friend?'
  | "You can't send messages in this channel"
  | 'Links are disabled'
  | 'Sending links is not allowed in this conversation'
  | 'Maximum file size upload limit reached. Please upload a file below {{MAX_FILE_SIZE_TO_UPLOAD_IN_MB}} MB.'
  | 'File type not supported'
  | 'Not supported'
  | 'Message Reactions'
  | '{{ user }} is typing'
  | '{{ firstUser }} and {{ nonSelfUserLength }} more are typing'
  | '{{ index }} of {{ photoLength }}'
  | 'Unknown User';

/** A text with its values filled in: `kitText('{{ user }} is typing', { user: 'Lan' })` */
export const kitText = (text: KitText, values: Record<string, string | number> = {}) =>
  text.replace(/{{ ?(\w+) ?}}/g, (_, name: string) => String(values[name] ?? ''));
