/** A line of the hospital's form; `key` and `code` name what `decodeMaster` gives. */
export type FormRow = {
  /**
   * Serves as the React key too, so it must differ among rows of the same parent.
   */
  name: string;
  /**
   * Without a key the row has no value of its own: alone, as '14. Nơi giới thiệu:', it shows the
   * placeholder; with children it stays a bare label.
   */
  key?: string;
  /**
   * A second field whose value follows that of `key`, as in 'name • code'. If one of the two is
   * missing, the other stands alone.
   */
  code?: string;
  isHtml?: boolean;
  /**
   * Drawn indented below this row, and may have children in turn.
   */
  children?: FormRow[];
};

export type FormSection = {
  /**
   * Must be unique in the whole form, since both the React key and the folding state of a section
   * go by it.
   */
  name: string;
  /** A heading above the sections that follow */
  isHeading?: boolean;
  /** Values stand under their labels. */
  isBelow?: boolean;
  /** A section that is one text */
  key?: string;
  /**
   * Not drawn for a heading, which shows its name alone.
   */
  rows?: FormRow[];
};

/**
 * `more` is spread last, so a name or key in it would win over the first two arguments. For a mere
 * group of rows, pass undefined as the key and put the children in `more`.
 */
const row = (name: string, key?: string, more: Partial<FormRow> = {}): FormRow => ({
  name,
  key,
  ...more,
});

/**
 * For fields that hold markup. The flag covers this row's own value; its children are plain rows
 * unless made with `html` themselves, as those of '3. Các cơ quan khác' are.
 */
const html = (name: string, key: string, children?: FormRow[]) =>
  row(name, key, { isHtml: true, children });

/**
 * The field fills the section as markup, with no row labels; when it is empty, the placeholder
 * stands there.
 */
const text = (name: string, key: string): FormSection => ({ name, key, isBelow: true });

/**
 * Drawn in capitals and cannot be folded: 'A. Bệnh Án' appears as 'A. BỆNH ÁN'.
 */
const heading = (name: string): FormSection => ({ name, isHeading: true });

/**
 * The order here is the order on the sheet. Keys are plain strings, so the compiler does not catch
 * a misspelt one: its row just reads as unknown. Some keys, such as 'enter_department' and
 * 'nutritional_option', show what `decodeMaster` has composed, not the raw field, so a change of
 * name there must be repeated here.
 */
export const admissionForm: FormSection[] = [
  {
    name: 'II. Quản Lý Người Bệnh',
    rows: [
      row('12. Vào viện:', 'reception_at'),
      row('13. Tiếp nhận tại:', 'reception_location'),
      row('14. Nơi giới thiệu:'),
      row('15. Vào khoa:', 'enter_department'),
      row('16. Chuyển khoa:', 'transfer_department'),
      row('17. Chuyển viện:', 'transfer_hospital'),
      row('18. Ra viện:', 'discharge_type'),
      row('19. Tổng số ngày điều trị:', 'treatment_days'),
    ],
  },
  {
    name: 'III.Chẩn đoán',
    rows: [
      row('20. Tuyến dưới:', 'diagnose_lowerfacility_name', {
        code: 'diagnose_lowerfacility_code',
      }),
      row('21. Cấp cứu KKB:', 'diagnose_emergencydept_name', {
        code: 'diagnose_emergencydept_code',
      }),
      row('22. Khoa điều trị:', 'diagnose_treatmentdept_name', {
        code: 'diagnose_treatmentdept_code',
        children: [
          row('T:', 't_value'),
          row('N:', 'n_value'),
          row('M:', 'm_value'),
          row('Giai đoạn:', 'disease_stage'),
          row('Tình hình thủ thuật:', 'surgery_status'),
        ],
      }),
      row('23. Ra viện:', undefined, {
        children: [
          row('Bệnh chính:', 'disease_main_name'),
          row('T:', 'disease_t_value'),
          row('N:', 'disease_n_value'),
          row('M:', 'disease_m_value'),
          row('Bệnh kèm theo:', 'disease_including_name'),
          row('Tai biến:', 'is_catastrophe'),
          row('Biến chứng:', 'is_complications'),
        ],
      }),
    ],
  },
  {
    name: 'IV. Tình Trạng Ra Viện',
    rows: [
      row('24. Kết quả điều trị:', 'treatment_results'),
      row('25. Giải phẫu bệnh (khi có sinh thiết):', 'biopsy_pathology'),
    ],
  },
  heading('A. Bệnh Án'),
  text('I. Lý do vào viện', 'visit_reasons'),
  {
    name: 'II. Hỏi bệnh',
    isBelow: true,
    rows: [html('1. Quá trình bệnh lý:', 'pathological')],
  },
  {
    name: 'III. Khám bệnh',
    isBelow: true,
    rows: [
      html('1. Toàn thân:', 'exam_body', [
        row('Mạch:', 'exam_pulse'),
        row('Nhiệt độ:', 'exam_temperature'),
        row('Huyết áp:', 'exam_blood_pressure'),
        row('Nhịp thở:', 'exam_breathing'),
        row('Cân nặng:', 'exam_weight'),
      ]),
      html('2. Khám bộ phận tổn thương:', 'exam_wound_desc'),
      row('3. Các cơ quan khác', undefined, {
        children: [
          html('• Thần kinh:', 'part_neurological'),
          html('• Tuần hoàn:', 'part_circulatory'),
          html('• Hô hấp:', 'part_respiratory'),
        ],
      }),
      html('4. Các xét nghiệm cận lâm sàng cần làm:', 'laboratory_test'),
      html('5. Tóm tắt bệnh án', 'exam_summary'),
    ],
  },
  {
    name: 'IV. Chẩn đoán khi vào khoa điều trị',
    isBelow: true,
    rows: [
      row('1. Bệnh chính:', 'treat_dept_main_name', {
        code: 'treat_dept_main_code',
        children: [
          row('T', 'treat_dept_t_value'),
          row('N', 'treat_dept_n_value'),
          row('M', 'treat_dept_m_value'),
          row('Giai đoạn:', 'treat_dept_disease_stage'),
        ],
      }),
      row('2. Bệnh kèm theo (nếu có)', 'treat_dept_including_name'),
      row('3. Phân biệt', 'treat_dept_separate'),
    ],
  },
  text('V. Tiên lượng', 'exam_prognosis'),
  {
    name: 'VI. Hướng điều trị:',
    isBelow: true,
    rows: [
      html('1. Phương pháp chính:', 'treatment_direction'),
      row('2. Chế độ ăn uống bệnh lý:', 'nutritional_option'),
      row('3. Chế độ chăm sóc', 'care_option'),
    ],
  },
  heading('B. Tổng kết bệnh án'),
  text('I. Quá trình bệnh lý và diễn biến lâm sàng', 'clinical_progress'),
  text(
    'II. Tóm tắt kết quả xét nghiệm cận lâm sàng có giá trị chẩn đoán',
    'laboratory_test_summary',
  ),
];
