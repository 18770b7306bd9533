/*
 * Lists circles as cards that can be searched. Typed text goes from the header through
 * `useKeyword` into the query, whose pages come back to the list. A pressed card opens the members
 * of its circle; the name goes along with the id, because the next screen takes its title from it.
 */
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import CircleListItem from '../Circle/shared/CircleListItem';
import { ExploreList } from './parts/ExploreList';
import { useKeyword } from './parts/useKeyword';
import { useExploreCircles } from './queries';

export default function ExploreCircleList() {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The keyword follows the typing after a pause of 300 milliseconds, so not every letter starts a
  // search.
  const [keyword, onTextChange] = useKeyword();
  return (
    <ExploreList
      hasCards
      title={t('WorkspaceScreen.exploreCircle.listTitle')}
      onTextChange={onTextChange}
      pages={useExploreCircles(keyword)}
      keyOf={({ id }) => id}
      renderRow={(circle) => (
        <CircleListItem
          item={circle}
          onPress={() =>
            navigate('ExploreMemberOfCircle', { circle_id: circle.id, circle_name: circle.name })
          }
        />
      )}
    />
  );
}
