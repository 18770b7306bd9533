import { type ReactNode, useMemo } from 'react';
import { createKitContext, useProvided } from './kitContext';

/** The chat's own colours and the measures that its parts share. Each family adds its section. */
export const defaultTheme = {
  colors: {
    accent_blue: '#005FFF',
    accent_green: '#20E070',
    accent_red: '#FF3742',
    bg_gradient_end: '#F7F7F7',
    bg_gradient_start: '#FCFCFC',
    black: '#000000',
    blue_alice: '#E9F2FF',
    border: '#00000014',
    button_background: '#005FFF',
    button_text: '#FFFFFF',
    grey: '#7A7A7A',
    grey_dark: '#72767E',
    grey_gainsboro: '#DBDBDB',
    grey_whisper: '#ECEBEB',
    icon_background: '#FFFFFF',
    label_bg_transparent: '#00000033',
    modal_shadow: '#00000099',
    overlay: '#00000099',
    shadow_icon: '#00000040',
    static_black: '#000000',
    static_white: '#FFFFFF',
    targetedMessageBackground: '#FBF4DD',
    transparent: 'transparent',
    white: '#FFFFFF',
    white_smoke: '#F2F2F2',
    white_snow: 'white',
  },
  /** Between the edge of the screen and the messages */
  screenPadding: 8,
  channelPreview: { height: 65, avatarSize: 40 },
  channelListSkeleton: { animationTime: 1800 },
};

export type Theme = typeof defaultTheme;

/** Some of the entries of a theme, at any depth */
export type ThemeStyle<Part = Theme> = {
  [Name in keyof Part]?: Part[Name] extends object ? ThemeStyle<Part[Name]> : Part[Name];
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const lay = (style: Record<string, unknown>, base: Record<string, unknown>) => {
  const merged = { ...base };
  for (const [name, value] of Object.entries(style)) {
    const below = base[name];
    if (isRecord(value) && isRecord(below)) merged[name] = lay(value, below);
    else if (value !== undefined) merged[name] = value;
  }
  return merged;
};

/** The theme with another look laid over it. Both stay as they are. */
export const mergeThemes = ({ style = {}, theme = defaultTheme }: ThemeInputs) =>
  lay(style, theme) as Theme;

type ThemeInputs = { style?: ThemeStyle; theme?: Theme };

const ThemeContext = createKitContext<Theme>();

type Props = ThemeInputs & { children: ReactNode };

/** Begins with the default theme; only `theme` carries an outer one inwards. */
export const ThemeProvider = ({ style, theme, children }: Props) => (
  <ThemeContext value={useMemo(() => mergeThemes({ style, theme }), [style, theme])}>
    {children}
  </ThemeContext>
);

export const useTheme = () => ({
  theme: useProvided(ThemeContext, 'ThemeContext', 'Chat'),
});
