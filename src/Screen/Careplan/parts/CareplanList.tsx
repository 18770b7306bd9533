import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Pages } from '../../../api/pages';
import type { PersonDisease } from '../../../api/records/carePlans';
import { EmptyList } from '../../../Components/EmptyList';
import { HeaderCustom } from '../../../Components/Header/HeaderCustom';
import { SearchBox } from '../../../Components/Header/SearchBox';
import { IconButton } from '../../../Components/IconButton';
import { PagedList } from '../../../Components/PagedList';
import { ScreenFrame } from '../../../Components/ScreenFrame';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { markCareplanRead } from '../queries';
import type { CareplanParams } from '../routes';
import type { useListSearch } from '../useListSearch';
import { CareplanListItem } from './CareplanListItem';

type Props = {
  plans: Pages<PersonDisease>;
  search: ReturnType<typeof useListSearch>;
  showBack?: boolean;
  /** Right of the search button */
  headerButton?: ReactElement;
  /** Floats above the end of the list */
  children?: ReactElement;
};

export const CareplanList = ({ plans, search, showBack, headerButton, children }: Props) => {
  const t = useText();
  const navigation = useNavigation<NativeStackNavigationProp<CareplanParams>>();

  const open = ({ id, person_id }: PersonDisease) => {
    markCareplanRead(id);
    navigation.navigate('CareplanParticipatingDetail', { person_diseases_id: id, person_id });
  };

  return (
    <ScreenFrame>
      {search.isOpen ? (
        <View style={styles.search}>
          <SearchBox
            text={search.text}
            placeholder={t('CareplanListNew.search')}
            onChange={search.setText}
            onClose={() => search.setOpen(false)}
          />
        </View>
      ) : (
        <HeaderCustom
          showBack={showBack}
          title={t('common.careplan')}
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
        renderRow={(plan) => <CareplanListItem plan={plan} onPress={() => open(plan)} />}
        emptyComponent={<EmptyList label={t('CareplanListNew.noCareplan')} />}
        contentStyle={styles.list}
      />
      {children}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  search: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    height: 60,
    paddingHorizontal: 12,
  },
  list: { paddingBottom: 96, paddingTop: 12 },
});
