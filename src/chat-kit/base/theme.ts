/** The chat's own colours */
export const colors = {
  accent_blue: '#005FFF',
  accent_green: '#20E070',
  accent_red: '#FF3742',
  bg_gradient_end: '#F7F7F7',
  black: '#000000',
  blue_alice: '#E9F2FF',
  border: '#00000014',
  grey: '#7A7A7A',
  grey_dark: '#72767E',
  grey_disc: '#ECECEC',
  grey_gainsboro: '#DBDBDB',
  grey_whisper: '#ECEBEB',
  label_bg_transparent: '#00000033',
  overlay: '#00000099',
  targetedMessageBackground: '#FBF4DD',
  white: '#FFFFFF',
  white_90: '#FFFFFFE6',
  white_smoke: '#F2F2F2',
};

/** A message's bubble; one that couldn't be sent looks like the others'. */
export const bubbles = {
  own: { backgroundColor: colors.grey_gainsboro, borderColor: colors.grey_gainsboro },
  others: { backgroundColor: colors.white, borderColor: colors.grey_whisper },
  deleted: { backgroundColor: colors.grey_whisper, borderColor: colors.grey_whisper },
};

/** A row of the list of channels */
export const channelPreview = { height: 65, avatarSize: 40 };
