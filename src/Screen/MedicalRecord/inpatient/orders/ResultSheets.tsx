import type { GivenId } from '../../../../api/records/values';
import { Loaded } from '../../../../Components/lists/Loaded';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { IconRow } from '../../parts/IconRow';
import { Section, useSections } from '../../parts/Section';
import { useResultSheets } from './queries';
import type { OrderKind } from './records';

const TITLE = 'Phiếu kết quả';

/** Above a record's orders, unless it surely has none. */
export const ResultSheets = ({ recordId, kind }: { recordId: GivenId; kind: OrderKind }) => {
  const { navigate } = useOwnScreen();
  const query = useResultSheets(recordId, kind);
  const { data: sheets, errorUpdateCount } = query;
  const sections = useSections({ isFirstOpen: true });
  const isShown = sheets ? sheets.length > 0 : errorUpdateCount > 0;
  return isShown ? (
    <Section title={TITLE} {...sections(TITLE, 0)}>
      <Loaded isPart query={query}>
        {(shown) =>
          shown.map(({ name, url }) => (
            <IconRow
              key={url}
              isLink
              icon={Images.PDF_ICON}
              title={name}
              onPress={() => navigate('PDFViewer', { url, title: name })}
            />
          ))
        }
      </Loaded>
    </Section>
  ) : null;
};
