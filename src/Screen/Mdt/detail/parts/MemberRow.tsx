import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import type { SomeMember } from '../../routes';

type Props = { member: SomeMember; note?: TextKey; children?: ReactNode };

export const MemberRow = ({ member: { doctor, user }, note, children }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <Avatar
        path={doctor?.user?.avatar || user?.avatar}
        fallback={Images.DOCTORDEFAULT}
        size={44}
      />
      <View style={styles.texts}>
        <TranslatedText
          numberOfLines={1}
          text={doctor?.name || doctor?.user?.name || user?.name || t('common.noInformation')}
          style={styles.name}
        />
        {note ? <TranslatedText tx={note} style={styles.note} /> : null}
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 64 },
  texts: { flex: 1, gap: 2 },
  name: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(15) },
  note: { color: Colors.gray_500, fontFamily: FontPicker.normal, fontSize: normalize(13) },
});
