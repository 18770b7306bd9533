import { createContext, useContext } from 'react';
import type { CircleTopicComment } from '../../../api/records/forum';
import type { Id } from '../../../api/records/values';
import type { ShowPictures } from '../parts/usePictureViewer';

type Discussion = {
  /** Comments whose replies are on the screen; a list draws its rows anew while one scrolls. */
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
