import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Covered } from '../Components/frame/Covered';

/** The navigator only lays the open tab over the others. */
const TabLayout = ({ children }: { children: ReactElement }) => (
  <Covered isCovered={!useIsFocused()}>{children}</Covered>
);

export const tabProps = {
  screenLayout: ({ children }: { children: ReactElement }) => <TabLayout>{children}</TabLayout>,
};
