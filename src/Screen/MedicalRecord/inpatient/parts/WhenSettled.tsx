import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSettled } from '../../../../api/useSettled';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';

/** A list whose rows ask for themselves: it can be pressed once they have taken their places. */
export const WhenSettled = ({ children }: { children: ReactNode }) => {
  const isSettled = useSettled();
  return (
    <View style={styles.page}>
      <View style={[styles.page, !isSettled && styles.hidden]}>{children}</View>
      {isSettled ? null : <LoadingOverlay />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { opacity: 0 },
});
