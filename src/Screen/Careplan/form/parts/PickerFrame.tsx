/*
 * Lays out a screen for choosing from a list: header, list area, and a bottom bar when there is a
 * button. The header's search appears only if the caller passes `onSearch`; filtering is left to
 * the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { getColor } from '../../../../utils/colors';

type Props = {
  /**
   * Shown as passed, so the caller translates it.
   */
  title: string;
  /** Without it the list can't be searched. */
  onSearch?: (text: string) => void;
  searchPlaceHolder?: string;
  /**
   * While this is absent the bar isn't rendered either, and the list takes its space.
   */
  button?: ReactNode;
  children: ReactNode;
};

export const PickerFrame = ({ title, onSearch, searchPlaceHolder, button, children }: Props) => (
  <ScreenFrame>
    <HeaderCustom
      showBack
      title={title}
      showSearch={!!onSearch}
      onTextChange={onSearch}
      searchPlaceHolder={searchPlaceHolder}
    />
    <View style={styles.list}>{children}</View>
    {button ? <BottomBar>{button}</BottomBar> : null}
  </ScreenFrame>
);

const styles = StyleSheet.create({
  list: { backgroundColor: getColor('screen-backround'), flex: 1 },
});
