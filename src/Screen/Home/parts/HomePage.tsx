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
  /** Stays in sight: it says whether what stands below is old. */
  header: ReactNode;
  onRefresh: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Every home is one long sheet below its header; pulling it down reads it anew. */
export const HomePage = ({ header, onRefresh, style, children }: Props) => (
  <ScreenFrame>
    {header}
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
      contentContainerStyle={[styles.page, style]}
    >
      {children}
    </ScrollView>
  </ScreenFrame>
);

const styles = StyleSheet.create({ page: { gap: 12, paddingBottom: 24 } });
