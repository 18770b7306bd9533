import type { GivenId } from '../../../../api/records/values';
import { Images } from '../../../../Image/Images';
import { push } from '../../../../navigation/navigationService';
import { IconRow } from '../parts/IconRow';
import { Section, useSections } from '../parts/Section';
import { useResultSheets } from './queries';
import type { OrderKind } from './records';

const TITLE = 'Phiếu kết quả';

/** Above a record's orders, when there are any. */
export const ResultSheets = ({ recordId, kind }: { recordId: GivenId; kind: OrderKind }) => {
  const { data: sheets } = useResultSheets(recordId, kind);
  const sections = useSections({ isFirstOpen: true });
  return sheets?.length ? (
    <Section title={TITLE} {...sections(TITLE, 0)}>
      {sheets.map(({ name, url }) => (
        <IconRow
          key={url}
          isLink
          icon={Images.PDF_ICON}
          title={name}
          onPress={() => push('PDFViewer', { url, title: name })}
        />
      ))}
    </Section>
  ) : null;
};
