import type { ComponentProps } from 'react';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { IconButton } from './IconButton';

type Props = Omit<ComponentProps<typeof IconButton>, 'icon' | 'label'> & {
  icon?: ComponentProps<typeof IconButton>['icon'];
  /** Whose options they are: a page may hold many of these buttons. */
  about: string | null | undefined;
};

/** Leads to what can be done with somebody or something. */
export const OptionsButton = ({ icon = Images.THREE_DOT, about, ...button }: Props) => {
  const options = useText()('Forum.options');
  return <IconButton {...button} icon={icon} label={about ? `${options}: ${about}` : options} />;
};
