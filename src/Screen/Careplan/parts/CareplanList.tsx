/*
 * Lays out a screen with a paged list of care plans under a header that gives way to a search
 * field. The caller owns both the loaded pages and the search state, and this component only reads
 * and passes them on. Opening the search, typing and closing it change `search`, from whose
 * keyword the caller is expected to load `plans`. Each row gets `markRead`, so a plan counts as
 * read in the lists as soon as it is pressed.
 */
import type { ReactElement } from 'react';
import { Image, StyleSheet } from 'react-native';
import type { Pages } from '../../../api/pages';
import type { PersonDisease } from '../../../api/records/carePlans';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { markRead } from '../queries';
import type { useListSearch } from '../useListSearch';
import { CareplanListItem } from './CareplanListItem';
import { ListSearch } from './ListSearch';

type Props = {
  plans: Pages<PersonDisease>;
  /**
   * While `isOpen` is true the search field takes the place of the whole header, with the back
   * button and `headerButton`. The keyword outlives closing: it then stands in the subtitle, and
   * an empty list says that nothing was found rather than that there are no plans.
   */
  search: ReturnType<typeof useListSearch>;
  showBack?: boolean;
  /** Right of the search button */
  headerButton?: ReactElement;
  /** Floats above the end of the list */
  children?: ReactElement;
};

export const CareplanList = ({ plans, search, showBack, headerButton, children }: Props) => {
  const t = useText();
  return (
    <ScreenFrame>
      {search.isOpen ? (
        <ListSearch {...search} />
      ) : (
        <HeaderCustom
          showBack={showBack}
          title={t('common.careplan')}
          subTitle={search.keyword && `${t('common.search')}: ${search.keyword}`}
          fontSizeTitle={20}
          RightComponents={
            <>
              <IconButton
                icon={Images.GRAY_SEARCH}
                label={t('common.search')}
                onPress={() => search.setOpen(true)}
              />
              {headerButton}
            </>
          }
        />
      )}
      <PagedList
        pages={plans}
        keyOf={(plan) => plan.id}
        renderRow={(plan) => <CareplanListItem item={plan} onPress={markRead} />}
        emptyComponent={
          <EmptyList
            label={t(search.keyword ? 'WorkspaceChatList.noResult' : 'CareplanListNew.noCareplan')}
            imageComponent={
              <Image
                source={Images.BASE_DOCUMENT}
                resizeMode="contain"
                style={styles.emptyPicture}
              />
            }
          />
        }
        contentStyle={styles.list}
      />
      {children}
    </ScreenFrame>
  );
};

/**
 * The 96 below the rows let the last one scroll clear of what floats there.
 */
const styles = StyleSheet.create({
  emptyPicture: { height: 180, width: 215 },
  list: { paddingBottom: 96, paddingTop: 12 },
});
