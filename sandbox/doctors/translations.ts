import type { CircleUserInfo } from '../../src/api/records/circles.ts';
import { doctors } from './samples.ts';

/** How some doctors call themselves in English and French, by doctor. */
export const translations = new Map<number, CircleUserInfo['multilang']>([
  [
    doctors.lan.id,
    [
      {
        Lang: 2,
        name: 'Dr. Lan Pham',
        job_title: 'Head of Endocrinology',
        workplace: 'Minh Tam General Hospital',
      },
      {
        Lang: 3,
        name: 'Dr Lan Pham',
        job_title: 'Cheffe du service d’endocrinologie',
        workplace: 'Hôpital général Minh Tam',
      },
    ],
  ],
  [
    doctors.duc.id,
    [{ lang: 2, name: 'Dr. Duc Tran', job_title: 'Head of Cardiology', workplace: '' }],
  ],
]);
