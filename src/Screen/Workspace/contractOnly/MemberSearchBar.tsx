/*
 * Shows one of two bars above a member list: a header with a search button, or a text field with a
 * close button. The search text belongs to the caller, comes in as `search` and goes back through
 * `onSearch` as it is typed. Only the choice between the two bars is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { TextButton } from '../../../Components/buttons/TextButton';
import { SearchField } from '../../../Components/forms/SearchField';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';

type Props = { search: string; onSearch: (text: string) => void };

/** The title, or a search field in its place. Closing the field keeps the rows that it has found. */
export const MemberSearchBar = ({ search, onSearch }: Props) => {
  const t = useText();
  // Closing changes this flag alone and never calls `onSearch`. A search for "lan" therefore stays
  // in force under the plain title, and stands in the field again when it is reopened.
  const [isOpen, setOpen] = useState(false);

  if (!isOpen)
    return (
      <HeaderCustom
        showBack
        showBorder={false}
        title={t('common.participant')}
        RightComponents={
          <IconButton
            icon={Images.GRAY_SEARCH}
            label={t('common.search')}
            onPress={() => setOpen(true)}
          />
        }
      />
    );

  return (
    <View style={styles.bar}>
      <SearchField
        autoFocus
        placeholder={t('WorkspaceMemberList.namePlaceholder')}
        text={search}
        onChange={onSearch}
        style={styles.field}
      />
      <TextButton tx="common.close" onPress={() => setOpen(false)} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', gap: 12, height: 60, paddingHorizontal: 12 },
  field: { flex: 1 },
});
