/*
 * Frames a home as a single scroll view. The header is inside it and so scrolls away with the
 * rest.
 */
import type { ReactNode } from 'react';
import {
  RefreshControl,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';

type Props = {
  header: ReactNode;
  /**
   * Its result isn't awaited, and refreshing stays false, so the pull indicator isn't held until
   * the answers come. Showing progress is left to the parts.
   */
  onRefresh: () => void;
  /**
   * Applied after the page's own style, so a home can override it, for instance to drop the
   * padding at the bottom.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Every home is one long sheet with its header; pulling it down reads it anew. */
export const HomePage = ({ header, onRefresh, style, children }: Props) => (
  <ScreenFrame>
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
      contentContainerStyle={[styles.page, style]}
    >
      {header}
      {children}
    </ScrollView>
  </ScreenFrame>
);

const styles = StyleSheet.create({ page: { gap: 12, paddingBottom: 24 } });
