import type { ComponentProps } from 'react';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { usePatientName } from '../queries';

type Props = ComponentProps<typeof HeaderCustom> & {
  of: Parameters<typeof usePatientName>[0];
};

/** Says below the title whose page it is: a doctor goes from patient to patient. */
export const PatientHeader = ({ of, ...header }: Props) => (
  <HeaderCustom showBack subTitle={usePatientName(of)} {...header} />
);
