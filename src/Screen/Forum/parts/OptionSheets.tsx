/*
 * Fills OptionSheet twice, with the labels of a circle and with those who may write in it. Both
 * take the search from useOptionSearch, held by the caller: the field shows search as it is typed,
 * while the queries get keyword, which useSearchText derives from it. The chosen options and the
 * callbacks for toggling and closing pass through untouched.
 */
import type { GivenId } from '../../../api/records/values';
import { Avatar } from '../../../Components/pictures/Avatar';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useCreators, useTags } from '../queries';
import type { TopicOption } from '../records';
import { OptionSheet } from './OptionSheet';
import type { OptionSearch } from './useOptionSearch';

type Props = {
  circleId: GivenId;
  searching: OptionSearch;
  chosen: TopicOption[];
  onToggle: (option: TopicOption) => void;
  onClose: () => void;
};

/** The labels of a circle. `onSubmit` gets what was searched for. */
export const TagSheet = ({
  circleId,
  searching,
  tx,
  onSubmit,
  ...choice
}: Props & { tx: TextKey; onSubmit?: (title: string) => void }) => {
  const { search, onSearch, keyword } = searching;
  // Blank input counts as nothing to submit: ' gout ' is handed on as 'gout', but three spaces
  // leave the keyboard's button without an action.
  const title = search.trim();
  return (
    <OptionSheet
      {...choice}
      tx={tx}
      pages={useTags(circleId, keyword)}
      search={search}
      onSearch={onSearch}
      onSubmit={title && onSubmit ? () => onSubmit(title) : undefined}
      optionOf={({ id: value, title }) => ({ value, title })}
    />
  );
};

/** Who may write in a circle */
export const CreatorSheet = ({ circleId, searching, ...choice }: Props) => {
  const { search, onSearch, keyword } = searching;
  return (
    <OptionSheet
      {...choice}
      tx="Forum.byCreator"
      pages={useCreators(circleId, keyword)}
      search={search}
      onSearch={onSearch}
      optionOf={({ user_id = 0, user_info, name }) => ({
        value: user_id,
        title: user_info?.name ?? name ?? '',
      })}
      pictureOf={({ user_info }) => (
        <Avatar path={user_info?.avatar} fallback={Images.no_avt} size={48} />
      )}
    />
  );
};
