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

/** The labels of a circle. `onCreate` gets a title that none of them has. */
export const TagSheet = ({
  circleId,
  searching,
  tx,
  onCreate,
  ...choice
}: Props & { tx: TextKey; onCreate?: (title: string) => void }) => {
  const { search, onSearch, keyword } = searching;
  const pages = useTags(circleId, keyword);
  const title = search.trim();
  // The list follows the typed title with a delay, and doesn't tell until then whether the label
  // exists.
  const isNew = title !== '' && title === keyword && pages.isSuccess && !pages.rows?.length;
  return (
    <OptionSheet
      {...choice}
      tx={tx}
      pages={pages}
      search={search}
      onSearch={onSearch}
      onSubmit={isNew && onCreate ? () => onCreate(title) : undefined}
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
