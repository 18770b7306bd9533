/*
 * Puts a study's web page under a header with its title and patient. `WebPage` decides from the
 * address whether it is shown here or outside the app, and `siteOf(url)` gives the header the
 * page's site as `unseenTitle`.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { siteOf } from '../../utils/siteOf';
import { WebPage } from './parts/WebPage';
import type { ViewerParams } from './routes';

/** The pictures of one study, in the viewer of the hospital's archive. */
const PacsViewer = () => {
  const { title, url, patient } = useRoute<RouteProp<ViewerParams, 'PacsViewer'>>().params;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={title} subTitle={patient} unseenTitle={siteOf(url)} />
      <WebPage url={url} title={title} />
    </ScreenFrame>
  );
};

export default PacsViewer;
