import { Loaded } from '../../../../Components/lists/Loaded';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { FoldingSection, useSections } from '../../parts/FoldingSection';
import { IconRow } from '../../parts/IconRow';
import type { useResultSheets } from './queries';

const TITLE = 'Phiếu kết quả';

type Props = {
  query: ReturnType<typeof useResultSheets>;
  patient: string | undefined;
  /**
   * The orders below couldn't be loaded either: their error message, which also reloads the sheets,
   * is enough.
   */
  hasFailed: boolean;
};

/**
 * The result sheets above a record's orders. Also shown if they couldn't be loaded, since there may
 * be some.
 */
export const ResultSheets = ({ query, patient, hasFailed }: Props) => {
  const { navigate } = useOwnScreen();
  const { data: sheets, errorUpdateCount } = query;
  const sections = useSections({ isFirstOpen: true });
  const isShown = sheets ? sheets.length > 0 : errorUpdateCount > 0 && !hasFailed;
  return isShown ? (
    <FoldingSection title={TITLE} {...sections(TITLE, 0)}>
      <Loaded isPart query={query}>
        {(shown) =>
          shown.map(({ name, url }) => (
            <IconRow
              key={url}
              isLink
              icon={Images.PDF_ICON}
              title={name}
              onPress={() => navigate('PDFViewer', { url, title: name, patient })}
            />
          ))
        }
      </Loaded>
    </FoldingSection>
  ) : null;
};
