/** Font family names of the app's one typeface. */
export const FontPicker = {
  normal: 'Inter-Regular',
  /** Titles and emphasis; the medium weight reads as bold beside `normal`. */
  bold: 'Inter-Medium',
  Inter_Variable: 'Inter',
  Inter: {
    thin: 'Inter-Thin',
    extraLight: 'Inter-ExtraLight',
    light: 'Inter-Light',
    regular: 'Inter-Regular',
    medium: 'Inter-Medium',
    semiBold: 'Inter-SemiBold',
    bold: 'Inter-Bold',
    extraBold: 'Inter-ExtraBold',
    black: 'Inter-Black',
  },
} as const;
