import { backEnd } from '../../../../api/backEnd';
import type { GivenId } from '../../../../api/records/values';
import { reload } from '../../../../api/reload';
import { useCircleChange } from '../../../Circle/shared/useCircleChange';
import { TagSheet } from '../../parts/OptionSheets';
import { useOptionSearch } from '../../parts/useOptionSearch';
import { forumKeys, tagsPage } from '../../queries';
import { type TopicOption, toggledOption } from '../../records';

type Props = {
  circleId: GivenId;
  chosen: TopicOption[];
  onChange: (edit: (tags: TopicOption[]) => TopicOption[]) => void;
  onClose: () => void;
};

/** Labels for a post. The keyboard's enter button creates one that the search doesn't find. */
export const PostTagSheet = ({ onChange, ...props }: Props) => {
  const { circleId: circle_id, onClose } = props;
  const searching = useOptionSearch();
  const { change } = useCircleChange({ matter: 'Forum.addTags' });
  const create = (title: string) =>
    void change(async () => {
      // The list on the screen follows what is typed with a delay.
      const { data: found } = await tagsPage(circle_id, title, 1);
      if (found?.length) return;
      const { id: value, ...tag } = await backEnd().createCircleQATag({ circle_id, title });
      // The server may return an existing label, which may be chosen already.
      onChange((tags) => [
        ...tags.filter((other) => other.value !== value),
        { title: tag.title, value },
      ]);
      void reload(forumKeys.tags(circle_id));
      onClose();
    });
  return (
    <TagSheet
      {...props}
      searching={searching}
      tx="Forum.addTags"
      onToggle={(tag) => onChange((tags) => toggledOption(tags, tag))}
      onSubmit={create}
    />
  );
};
