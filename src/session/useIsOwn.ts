import { typedText } from '../utils/typedText';
import { useDoctor } from './useDoctor';

/**
 * Whether the doctor has made a record that tells its author's name but not his id: some tell that of
 * the doctor, others that of his account. One that names nobody may be his.
 */
export const useIsOwn = () => {
  const { name, user } = useDoctor();
  const names = [name, user?.name].flatMap((own) => typedText(own) || []);
  return (author?: { name: string } | null) =>
    names.length === 0 || !author?.name || names.includes(typedText(author.name) ?? '');
};
