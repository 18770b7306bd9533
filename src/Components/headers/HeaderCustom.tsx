/*
 * Draws a configurable bar: back button, titles, search and filter buttons, and slots for a
 * screen's own components. `useSearchBox` holds whether the search is open and its text. While it
 * is open, a `SearchBox` replaces the titles and all that stands right of them, but the back
 * button and the two left slots stay. The title, or what stands in for it, also goes to
 * `usePageTitle`.
 */
import type { ReactNode } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePageTitle } from '../../navigation/usePageTitle';
import { Colors } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { normalize } from '../../utils/normalize';
import { taps } from '../../utils/taps';
import { IconButton } from '../buttons/IconButton';
import { PatientName } from '../texts/PatientName';
import { textStyles } from '../texts/textStyles';
import { OldNoteLine } from './OldNoteLine';
import { SearchBox } from './SearchBox';
import { useSearchBox } from './useSearchBox';

type Props = {
  title?: string;
  /** The title is the name of whom the screen is about. */
  isPatient?: boolean;
  /** What a screen reader says where no title is shown */
  unseenTitle?: string;
  /**
   * Drawn as a `PatientName`. Without a `title` it becomes the heading and takes the title's
   * colour.
   */
  subTitle?: string;
  /**
   * Passed through `normalize` before use, so it isn't necessarily the size drawn. A `fontSize` in
   * `customTitleStyle` overrides it.
   */
  fontSizeTitle?: number;
  /**
   * Without the back button the titles get 4 more padding at the left.
   */
  showBack?: boolean;
  /** Goes back one screen when absent. */
  onBackPressed?: () => void;
  showSearch?: boolean;
  /**
   * Told of the press on the search button; the box opens by itself, with or without this.
   */
  onSearchPressed?: () => void;
  /**
   * Goes to `useSearchBox`, which also holds the text that the box shows.
   */
  onTextChange?: (text: string) => void;
  searchPlaceHolder?: string;
  showFilter?: boolean;
  openFilter?: () => void;
  /**
   * Stands before the back button, and `LeftComponents` after it; both remain while the search is
   * open.
   */
  LeftestComponents?: ReactNode;
  LeftComponents?: ReactNode;
  /**
   * Gone while the search is open, so state kept inside these components is lost then.
   */
  RightComponents?: ReactNode;
  /** Puts `RightComponents` right of the search and filter buttons. */
  rightSideSearch?: boolean;
  showBorder?: boolean;
  /**
   * Comes last in the list of styles, so it wins over the bar's own height, padding and border.
   */
  customStyle?: StyleProp<ViewStyle>;
  customBackIconStyle?: StyleProp<ImageStyle>;
  customTitleStyle?: StyleProp<TextStyle>;
};

/** The bar at the top of most screens. */
export const HeaderCustom = ({
  title = '',
  isPatient = false,
  unseenTitle,
  subTitle = '',
  fontSizeTitle = 18,
  showBack = false,
  onBackPressed,
  showSearch = false,
  onSearchPressed,
  onTextChange,
  searchPlaceHolder,
  showFilter = false,
  openFilter,
  LeftestComponents,
  LeftComponents,
  RightComponents,
  rightSideSearch = false,
  showBorder = true,
  customStyle,
  customBackIconStyle,
  customTitleStyle,
}: Props) => {
  const t = useText();
  const { goBack } = useOwnScreen();
  // `PatientName` and `Text` are different component types, so a change of `isPatient` mounts the
  // title anew.
  const Title = isPatient ? PatientName : Text;
  const search = useSearchBox(onTextChange);
  // Takes the first that isn't empty: with `title` '' and `subTitle` 'Ward 3', the page is called
  // 'Ward 3', even if there is an `unseenTitle`.
  usePageTitle(title || subTitle || unseenTitle);

  return (
    <View style={[styles.bar, showBorder && styles.border, customStyle]}>
      {LeftestComponents}
      {showBack ? (
        <IconButton
          ref={taps.mayRepeat}
          icon={Images.ARROW_BACK_HEADER}
          label={t('common.back')}
          onPress={onBackPressed ?? goBack}
          iconStyle={customBackIconStyle}
        />
      ) : null}
      {LeftComponents}
      {search.isOpen ? (
        <SearchBox
          text={search.text}
          placeholder={searchPlaceHolder}
          onChange={search.setText}
          onClose={search.close}
        />
      ) : (
        <>
          <View style={[styles.titles, !showBack && styles.first]}>
            <Title
              role={title || unseenTitle ? 'heading' : undefined}
              aria-label={title ? undefined : unseenTitle}
              numberOfLines={1}
              style={[styles.title, { fontSize: normalize(fontSizeTitle) }, customTitleStyle]}
            >
              {title}
            </Title>
            {subTitle ? (
              <PatientName
                role={title ? undefined : 'heading'}
                numberOfLines={1}
                style={[styles.subTitle, !title && styles.alone]}
              >
                {subTitle}
              </PatientName>
            ) : null}
            <OldNoteLine />
          </View>
          {rightSideSearch ? null : RightComponents}
          {showSearch ? (
            <IconButton
              icon={Images.GRAY_SEARCH}
              label={t('common.search')}
              onPress={() => {
                // The screen hears of the press before the box is asked to open, so what it
                // prepares here comes first.
                onSearchPressed?.();
                search.open();
              }}
            />
          ) : null}
          {showFilter ? (
            <IconButton
              icon={Images.FILTER_2}
              label={t('common.filter')}
              onPress={openFilter}
              size={40}
            />
          ) : null}
          {rightSideSearch ? RightComponents : null}
        </>
      )}
    </View>
  );
};

/**
 * The titles take whatever width the buttons and slots leave, which pushes those to the right
 * edge. `first` adds 4 to the bar's 12, so a title without a back button starts at 16, or further
 * in if a left slot is filled.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    flexDirection: 'row',
    gap: 8,
    height: 60,
    paddingHorizontal: 12,
  },
  border: { borderBottomColor: Colors.gray_300, borderBottomWidth: StyleSheet.hairlineWidth },
  titles: { flex: 1 },
  /** In line with what stands below */
  first: { paddingLeft: 4 },
  title: { color: Colors.neutral_90, fontFamily: FontPicker.bold },
  subTitle: { ...textStyles.strong, color: Colors.gray_500 },
  /** It stands for the title then. */
  alone: { color: Colors.neutral_90 },
});
