import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

/** Leads a doctor into his first workspace, on his first day. */
export const NoWorkspaces = () => {
  const { navigate } = useOwnScreen();
  return (
    <EmptyList>
      <IconTextButton
        icon={Images.PLUS}
        tx="WorkspaceAttendScreen.title"
        onPress={() => navigate('WorkspaceAttendScreen')}
      />
    </EmptyList>
  );
};
