/*
 * Draws a pressable row with the name of the given workspace and an arrow, and opens the list of
 * workspaces on a tap. The workspace comes in as a prop, so the row reads no data itself. A
 * missing or empty name gives way to a fixed Vietnamese text that doesn't pass through the
 * translations.
 */
import { Image, StyleSheet, Text } from 'react-native';
import type { Workspace } from '../../../api/records/workspaces';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

/** Where the doctor works now, and the way to his other workspaces. */
export const HomeWorkspaceEntry = ({ clinic }: { clinic: Workspace }) => {
  const { navigate } = useOwnScreen();
  return (
    <Card onPress={() => navigate('WorkspaceListingScreen')} style={styles.row}>
      <Text numberOfLines={2} style={styles.name}>
        {clinic.name || 'Khoa khám bệnh'}
      </Text>
      <Image source={Images.ARROW_RIGHT_BLACK} style={styles.arrow} />
    </Card>
  );
};

/**
 * The name's flex of 1 takes the width that the arrow leaves, so a long name wraps and is cut
 * after its second line instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    marginHorizontal: 24,
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 12,
  },
  name: { ...textStyles.strong, flex: 1 },
  arrow: { height: 16, width: 16 },
});
