import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../../api/backEnd';
import type { GivenId } from '../../../../api/records/values';
import { useChange } from '../../../Circle/shared/useChange';
import { TagSheet } from '../../parts/OptionSheets';
import { forumKeys } from '../../queries';
import type { TopicOption } from '../../records';

type Props = {
  circleId: GivenId;
  chosen: TopicOption[];
  onToggle: (tag: TopicOption) => void;
  onClose: () => void;
};

/** Labels for a post. One that the search doesn't find is made with the keyboard's own button. */
export const PostTagSheet = (props: Props) => {
  const { circleId: circle_id, onToggle, onClose } = props;
  const cache = useQueryClient();
  const { change } = useChange();
  const create = (title: string) =>
    void change(async () => {
      const tag = await backEnd().createCircleQATag({ circle_id, title });
      onToggle({ title: tag.title, value: tag.id });
      void cache.invalidateQueries({ queryKey: forumKeys.tags(circle_id) });
      onClose();
    });
  return <TagSheet {...props} tx="Forum.addTags" onCreate={create} />;
};
