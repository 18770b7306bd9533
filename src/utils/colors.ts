/** The app's colours */
export const Colors = {
  blue_1: '#1A80FD',
  blue_5: '#20409B',
  blue_6: '#3153B1',
  blue_primary: '#20419B',
  gray_2: '#41464B',
  gray_light: '#F4F4F4',
  green_3: '#39A899',
  black: '#000000',
  black_3: '#6E7883',
  white: '#FFFFFF',
  primary_50: '#E7EAF5',
  transparent: 'transparent',
  warning_50: '#FF8800',
  success_50: '#32D583',
  accent_50: '#0340EE',
  neutral_60: '#60636C',
  gray_50: '#F9FAFB',
  gray_100: '#F2F4F7',
  gray_300: '#E4E7EC',
  gray_350: '#D0D5DD',
  gray_400: '#98A2B3',
  gray_500: '#667085',
  gray_600: '#475467',
  gray_700: '#344054',
  gray_800: '#1D2939',
  green_700: '#0E7C71',
  error: '#D92D20',
  /** Over what waits behind a dialog */
  backdrop: 'rgba(0, 0, 0, 0.45)',
  neutral_90: '#0C0C0D',
  neutral_40: '#AEB1B7',
} as const;

const named = {
  'main-color': '#20409B',
  primary: '#20409B',
  'sub-main-color': '#1A80FD',
  'main-text-color': '#1A80FD',
  info: '#1A80FD',
  'main-bg-color': '#FAFAFA',
  'screen-backround': '#F9FAFB',
  'accept-call-button': '#4abb79',
  'reject-call-button': '#fd0001',
  'active-toggle-button-bg': '#ffffff',
  'deactive-toggle-button-bg': '#2c2e33',
  'end-call-button': '#e54941',
  red: '#dc0026',
  danger: '#dc0026',
  yellow: '#f0b622',
  warning: '#f0b622',
  green: '#30be88',
  'red-bg': '#FFB8C4',
  'yellow-bg': '#FFEDC0',
  'green-bg': '#D3FFEE',
  'black-text': '#41464B',
  gray: '#41464B',
  'gray-text': '#6E7883',
  'text-muted': '#B6C2CF',
  'blur-gray': '#8A8A8A',
  'supper-blur-gray': '#E9E9E9',
} as const;

export type ColorName = keyof typeof named;

/** Older names, most of them for the same colours; white for everything else. */
export const getColor = (name?: ColorName | 'white'): string =>
  (named as Record<string, string>)[name ?? ''] ?? '#fff';
