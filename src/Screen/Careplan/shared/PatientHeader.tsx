import type { ComponentProps } from 'react';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { usePatientName } from '../queries';

type Props = ComponentProps<typeof HeaderCustom> & {
  of: Parameters<typeof usePatientName>[0];
  /** Of what stands on the page, where that of another day looks the same */
  day?: string;
};

/** Says below the title whose page it is: a doctor goes from patient to patient. */
export const PatientHeader = ({ of, day, ...header }: Props) => {
  const about = [day, usePatientName(of)];
  return <HeaderCustom showBack subTitle={about.filter(Boolean).join(' • ')} {...header} />;
};
