import { FIRST_CIRCLE, OPEN_CIRCLE } from '../circles/samples.ts';
import { momentOf, type When } from '../clock.ts';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { posts } from './posts.ts';

const { anh, mai, lan, thao } = doctors;

type Sample = [circle: number, when: When, author: Doctor, title: string, isAnonymous?: boolean];

const samples: Sample[] = [
  [FIRST_CIRCLE, 2, mai, 'Chỉnh liều insulin nền ở bệnh nhân suy thận giai đoạn 4?', true],
  [FIRST_CIRCLE, 30, lan, 'Khuyến cáo mới về tầm soát u tuyến thượng thận'],
  [OPEN_CIRCLE, 5, thao, 'Đi bộ sau bữa ăn bao lâu thì tốt?'],
  [OPEN_CIRCLE, 50, anh, 'Thực đơn bảy ngày cho người mới mắc đái tháo đường'],
];

for (const [circle_id, when, author, title, isAnonymous] of samples)
  posts.add({
    ...{ circle_id, title, description: null, is_incognito: isAnonymous ? 2 : 1 },
    ...{ userId: accountOf(author).id, createdAt: momentOf(when) },
  });
