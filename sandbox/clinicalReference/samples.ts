import { heart } from './articles/heart.ts';
import { lungs } from './articles/lungs.ts';
import { metabolism } from './articles/metabolism.ts';
import { others } from './articles/others.ts';

export const articles = [...heart, ...metabolism, ...lungs, ...others];

type Citation = {
  label: string;
  title: string;
  authors: string;
  source: string;
  abstract?: string;
  affiliation?: string;
  pmid?: string;
};

/** The trials exist and are summed up in our own words; the other entries are samples. */
export const citations: Record<number, Citation> = {
  1: {
    label: 'SPRINT Research Group. N Engl J Med 2015; 373:2103.',
    title: 'A Randomized Trial of Intensive versus Standard Blood-Pressure Control',
    authors: 'SPRINT Research Group',
    source: 'N Engl J Med. 2015;373(22):2103',
    abstract:
      'Người nguy cơ tim mạch cao, không đái tháo đường, được chia ngẫu nhiên vào hai đích huyết áp tâm thu: dưới 120 hoặc dưới 140 mmHg. Nhóm đích thấp có ít biến cố tim mạch và tử vong hơn, nhưng hạ huyết áp và tổn thương thận cấp nhiều hơn.',
    pmid: '26551272',
  },
  2: {
    label: 'McMurray JJ, Packer M, Desai AS, et al. N Engl J Med 2014; 371:993.',
    title: 'Angiotensin-neprilysin inhibition versus enalapril in heart failure',
    authors: 'McMurray JJ, Packer M, Desai AS, et al.',
    source: 'N Engl J Med. 2014;371(11):993',
    abstract:
      'Ở người suy tim phân suất tống máu giảm, sacubitril/valsartan làm giảm tử vong tim mạch và nhập viện vì suy tim nhiều hơn enalapril.',
    pmid: '25176015',
  },
  3: {
    label: 'McMurray JJV, Solomon SD, Inzucchi SE, et al. N Engl J Med 2019; 381:1995.',
    title: 'Dapagliflozin in Patients with Heart Failure and Reduced Ejection Fraction',
    authors: 'McMurray JJV, Solomon SD, Inzucchi SE, et al.',
    source: 'N Engl J Med. 2019;381(21):1995',
    abstract:
      'Thêm dapagliflozin vào điều trị nền làm giảm suy tim nặng lên và tử vong tim mạch, có hay không có đái tháo đường.',
    pmid: '31535829',
  },
  4: {
    label: 'Tài liệu mẫu ZEVA: Tóm tắt dành cho bác sĩ đa khoa.',
    title: 'Tóm tắt dành cho bác sĩ đa khoa (tài liệu mẫu)',
    authors: 'Nhóm biên soạn mẫu',
    source: 'Tài liệu mẫu ZEVA, số 1',
    abstract: 'Bản tóm tắt viết riêng để chạy thử ứng dụng.',
    affiliation: 'Máy chủ chạy thử ZEVA',
  },
  5: {
    label: 'Tài liệu mẫu ZEVA: Sổ tay khám ngoại trú.',
    title: 'Sổ tay khám ngoại trú (tài liệu mẫu)',
    authors: 'Nhóm biên soạn mẫu',
    source: 'Tài liệu mẫu ZEVA, số 2',
  },
};

/** How strong a recommendation is, and how well it is founded */
export const grades: Record<string, [recommendation: string, evidence: string]> = {
  '1A': ['Khuyến cáo mạnh', 'Bằng chứng chất lượng cao'],
  '1B': ['Khuyến cáo mạnh', 'Bằng chứng chất lượng trung bình'],
  '1C': ['Khuyến cáo mạnh', 'Bằng chứng chất lượng thấp'],
  '2A': ['Khuyến cáo yếu', 'Bằng chứng chất lượng cao'],
  '2B': ['Khuyến cáo yếu', 'Bằng chứng chất lượng trung bình'],
  '2C': ['Khuyến cáo yếu', 'Bằng chứng chất lượng thấp'],
};
