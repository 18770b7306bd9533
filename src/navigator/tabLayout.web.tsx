import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Covered } from '../Components/frame/Covered.web';

type Props = { children: ReactElement };

const TabLayout = ({ children }: Props) => (
  <Covered isCovered={!useIsFocused()}>{children}</Covered>
);

/** In the browser the navigator only lays the open tab over the others. */
export const tabLayout = (props: Props) => <TabLayout {...props} />;
