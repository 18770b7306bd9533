/*
 * Draws one workspace as an option of a radio group, with picture, name and address. The row
 * doesn't choose anything itself: the caller says through `isCurrent` which one is chosen, and
 * hears of a press through `onPress`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Workspace } from '../../../api/records/workspaces';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = { workspace: Workspace; isCurrent: boolean; onPress: () => void };

/**
 * `isCurrent` shows in three ways that belong together: the checked state for screen readers, the
 * border and the tick. A missing name leaves no empty line, while a missing address is replaced by
 * a text that says so.
 */
export const WorkspaceRow = ({ workspace, isCurrent, onPress }: Props) => {
  const t = useText();
  return (
    <Touchable
      role="radio"
      aria-checked={isCurrent}
      onPress={onPress}
      style={[styles.row, isCurrent && styles.currentRow]}
    >
      <Avatar path={workspace.avatar} fallback={Images.DOCTORDEFAULT} size={48} />
      <View style={styles.texts}>
        {workspace.name ? (
          <Text numberOfLines={2} style={textStyles.strong}>
            {workspace.name}
          </Text>
        ) : null}
        <Text style={textStyles.quiet}>
          {workspace.desc_full || t('WorkspaceListingScreen.noAddress')}
        </Text>
      </View>
      {isCurrent ? <Image source={Images.TICK_GRAY} style={styles.tick} /> : null}
    </Touchable>
  );
};

/**
 * Each row has a border of 1, white on white until the row is current. Choosing a workspace thus
 * changes only a colour, and the content doesn't shift.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: Colors.white,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginBottom: 12,
    minHeight: 80,
    padding: 16,
  },
  currentRow: { borderColor: Colors.blue_primary },
  texts: { flex: 1, gap: 4 },
  tick: { height: 24, tintColor: Colors.blue_685, width: 24 },
});
