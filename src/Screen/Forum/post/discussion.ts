import { createContext, useContext } from 'react';
import type { CircleTopicComment } from '../../../api/records/forum';
import type { Id } from '../../../api/records/values';
import type { ShowPictures } from '../parts/usePictureViewer';

type Discussion = {
  /** Whether only doctors write there */
  areExperts: boolean;
  /**
   * Whether a comment's replies are shown. Kept here, because the list forgets rows that are
   * scrolled away.
   */
  isOpen: (commentId: Id) => boolean;
  open: (commentId: Id) => void;
  reply: (comment: CircleTopicComment) => void;
  showOptions: (comment: CircleTopicComment) => void;
  showPictures: ShowPictures;
};

const Context = createContext<Discussion | undefined>(undefined);

export const DiscussionProvider = Context.Provider;

/** What comments of any depth share with their screen. */
export const useDiscussion = () => {
  const discussion = useContext(Context);
  if (!discussion) throw new Error('A comment stands below a post');
  return discussion;
};
