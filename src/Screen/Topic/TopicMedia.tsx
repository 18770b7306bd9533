import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, FlatList, Image, RefreshControl, StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { avatarUrl } from '../../utils/avatarUrl';
import { Colors, getColor } from '../../utils/colors';
import { windowHeight } from '../../utils/window';
import { OneFileItemRuleThemAll } from '../Viewers/shared/OneFileItemRuleThemAll';
import { useTopicMedias } from './queries';
import type { TopicParams } from './routes';

/** Pictures and documents of a topic and its comments. */
export default function TopicMedia() {
  const t = useText();
  const { TopicId } = useRoute<RouteProp<TopicParams, 'TopicMedia'>>().params;
  const { data, isLoading, isRefetching, isError, refetch } = useTopicMedias(TopicId);
  const [isDownloading, setIsDownloading] = useState(false);
  const reload = () => void refetch();

  const empty = () => {
    if (isLoading) return <ActivityIndicator color={getColor('main-color')} style={styles.wait} />;
    return isError ? <LoadFailed onReload={reload} /> : <NoFiles />;
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('TopicDetail.PhotoAttach')} />
      <FlatList
        data={data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <OneFileItemRuleThemAll
            fileName={item.name}
            uploadAt={item.updated_at}
            url={avatarUrl(item.path).uri}
            setIsDownloading={setIsDownloading}
          />
        )}
        refreshControl={<RefreshControl refreshing={isRefetching} onRefresh={reload} />}
        ListEmptyComponent={empty()}
        showsVerticalScrollIndicator={false}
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

const styles = StyleSheet.create({
  wait: { margin: 24 },
  empty: {
    alignItems: 'center',
    gap: 16,
    height: windowHeight - 200,
    justifyContent: 'center',
  },
  picture: { height: 175, width: 235 },
  text: { color: Colors.gray_400, fontFamily: FontPicker.normal, fontSize: 16 },
});
