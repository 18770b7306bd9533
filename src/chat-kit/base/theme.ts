/** The chat's own colours */
export const colors = {
  accent_blue: '#005FFF',
  accent_green: '#20E070',
  accent_red: '#FF3742',
  bg_gradient_end: '#F7F7F7',
  black: '#000000',
  blue_alice: '#E9F2FF',
  border: '#00000014',
  button_background: '#005FFF',
  button_text: '#FFFFFF',
  grey: '#7A7A7A',
  grey_dark: '#72767E',
  grey_disc: '#ECECEC',
  grey_gainsboro: '#DBDBDB',
  grey_whisper: '#ECEBEB',
  icon_background: '#FFFFFF',
  label_bg_transparent: '#00000033',
  overlay: '#00000099',
  static_black: '#000000',
  static_white: '#FFFFFF',
  targetedMessageBackground: '#FBF4DD',
  transparent: 'transparent',
  white: '#FFFFFF',
  white_90: '#FFFFFFE6',
  white_smoke: '#F2F2F2',
  white_snow: 'white',
};

/** A row of the list of channels */
export const channelPreview = { height: 65, avatarSize: 40 };
