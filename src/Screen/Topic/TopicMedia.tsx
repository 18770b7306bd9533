/*
 * Lists the files of a topic together with who sent each one. Files and senders come from two
 * separate hooks keyed by the same TopicId, and each row joins them by looking up its file id
 * among the senders. PagedList runs the file query and falls back to NoFiles when there is nothing
 * to list. The rows share one download flag, which covers the whole screen with an overlay while
 * it is set.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { avatarUrl } from '../../utils/avatarUrl';
import { Colors } from '../../utils/colors';
import { windowHeight } from '../../utils/window';
import { uploaderText } from '../Careplan/records';
import { OneFileItemRuleThemAll } from '../Viewers/shared/OneFileItemRuleThemAll';
import { useMediaSenders, useTopicMedias } from './queries';
import type { TopicParams } from './routes';

/** Pictures and documents of a topic and its comments. */
export default function TopicMedia() {
  const t = useText();
  const { TopicId, patient } = useRoute<RouteProp<TopicParams, 'TopicMedia'>>().params;
  // This can still be undefined when the first rows are drawn, and a file may have no entry.
  // Either way uploaderText receives an empty object rather than the row failing.
  const senders = useMediaSenders(TopicId);
  // Each row gets the setter of this one flag, so a download started from one row overlays them
  // all.
  const [isDownloading, setIsDownloading] = useState(false);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('TopicDetail.PhotoAttach')} subTitle={patient} />
      <PagedList
        pages={useTopicMedias(TopicId)}
        renderRow={({ id, name, updated_at, path }) => (
          <OneFileItemRuleThemAll
            fileName={name}
            uploadAt={updated_at}
            uploadedBy={uploaderText(senders?.get(id) ?? {}, t)}
            url={avatarUrl(path).uri}
            patient={patient}
            setIsDownloading={setIsDownloading}
          />
        )}
        emptyComponent={<NoFiles />}
      />
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const NoFiles = () => (
  <View style={styles.empty}>
    <Image source={Images.DOCUMENT_EMPTY} resizeMode="contain" style={styles.picture} />
    <TranslatedText text="Không có tài liệu nào được tải lên" style={styles.text} />
  </View>
);

/**
 * The empty state takes the window height less 200: a window 800 high gives a block of 600, with
 * picture and text centred in it.
 */
const styles = StyleSheet.create({
  empty: {
    alignItems: 'center',
    gap: 16,
    height: windowHeight - 200,
    justifyContent: 'center',
  },
  picture: { height: 175, width: 235 },
  text: { ...textStyles.reading, color: Colors.gray_500 },
});
