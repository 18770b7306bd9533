import { useState } from 'react';
import type { EmrRecentFile } from '../../../api/records/medicalRecords';
import type { GivenId } from '../../../api/records/values';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

/** The kinds of documents that can be read here */
type Target = 'admission' | 'laboratory' | 'imaging' | 'treatment';

export type CatalogueEntry = {
  name: string;
  target?: Target;
  children?: { name: string; isFolder?: boolean }[];
};

const admission: CatalogueEntry = { name: 'Bệnh án vào viện', target: 'admission' };
const laboratory: CatalogueEntry = { name: 'Xét Nghiệm/ CLS', target: 'laboratory' };

const forms: CatalogueEntry = {
  name: 'Biểu mẫu hành chính',
  children: [
    { name: 'Chuyển tuyến' },
    { name: 'Giấy hẹn khám lại' },
    { name: 'Giấy chứng nhân nghỉ việc hưởng BHXH' },
    { name: 'Giấy ra viện', isFolder: true },
    { name: 'Giấy cam kết' },
  ],
};

export const mainEntries = [admission, laboratory, forms];

export const allEntries: CatalogueEntry[] = [
  admission,
  laboratory,
  { name: 'Chẩn đoán hình ảnh', target: 'imaging' },
  { name: 'Biên Bản Hội Chẩn' },
  { name: 'Phiếu sơ kết điều trị' },
  { name: 'Tóm tắt thông qua mổ' },
  { name: 'Phiếu phẫu thuật/ thủ thuật' },
  { name: 'Phiếu khám gây mê trước mổ' },
  { name: 'Phiếu gây mê hồi sức' },
  { name: 'Phiếu Điều trị', target: 'treatment' },
  { name: 'Phiếu chăm sóc' },
  { name: 'Phiếu theo dõi chức năng sống' },
  { name: 'Đánh giá dinh dưỡng' },
  { name: 'Phiếu công khai thuốc và dịch vụ y tế' },
  forms,
];

const fileKinds: Record<number, { title: string; target: Target }> = {
  1: { title: 'Bệnh án vào viện', target: 'admission' },
  2: { title: 'Xét nghiệm CLS', target: 'laboratory' },
  3: { title: 'Chẩn đoán hình ảnh', target: 'imaging' },
  10: { title: 'Phiếu điều trị', target: 'treatment' },
};

export const kindOfFile = ({ entry_type }: EmrRecentFile) =>
  fileKinds[entry_type] ?? { title: 'Chưa xác định', target: undefined };

const routes = {
  laboratory: 'TabCLS',
  imaging: 'TabImageAnalyst',
  treatment: 'TabTreatment',
} as const;

/** Opens a record's documents: the admission sheet over the screen, all others on their own. */
export const useDocumentOpener = (id: GivenId) => {
  const { navigate } = useOwnScreen();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const open = (target: Target) => {
    if (target === 'admission') setSheetOpen(true);
    else navigate(routes[target], { id });
  };
  return { open, sheet: { id, visible: isSheetOpen, onClose: () => setSheetOpen(false) } };
};
