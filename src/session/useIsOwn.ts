import { typedText } from '../utils/typedText';
import { useDoctor } from './useDoctor';

/**
 * Whether the doctor has made a record that tells its author's name but not his id. One that names
 * nobody may be his.
 */
export const useIsOwn = () => {
  const { name } = useDoctor();
  return (author?: { name: string } | null) =>
    !name || !author?.name || typedText(author.name) === typedText(name);
};
