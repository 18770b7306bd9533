/*
 * Draws a titled area with two tabs, one for the partner's doctors and one for its services. The
 * chosen tab is local state and starts with the doctors. Their list arrives as a query from the
 * parent and passes through Loaded, while the services are a fixed table that needs no loading.
 * Both tabs share the same dark row styles, and only a doctor's row can be tapped.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { OrganisationMember } from '../../../api/records/workspaces';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TabMenu } from '../../../Components/headers/TabMenu';
import { Loaded, type Loading } from '../../../Components/lists/Loaded';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';

/**
 * The order here is the order on the screen. A picture may occur twice, as Wine does, but each
 * text key must stay unique because it serves as the row's React key.
 */
const services: [picture: keyof typeof Images, tx: TextKey][] = [
  ['FirstAid', 'homeRuxa.medicalServices'],
  ['Airplane', 'homeRuxa.aviationService'],
  ['Golf', 'homeRuxa.golf'],
  ['Hotel', 'homeRuxa.hotel'],
  ['Education', 'homeRuxa.education'],
  ['Restaurant', 'homeRuxa.restaurant'],
  ['Wine', 'homeRuxa.wine'],
  ['Wine', 'homeRuxa.brandy'],
  ['Cigar', 'homeRuxa.cigar'],
  ['Fashion', 'homeRuxa.fashion'],
  ['BeautySalon', 'homeRuxa.beautySalon'],
  ['Cosmetics', 'homeRuxa.cosmetics'],
  ['Pill', 'homeRuxa.functionalFoods'],
  ['Entertainment', 'homeRuxa.entertainment'],
];

/**
 * Returns a bare array of rows without a wrapper, so the parent must supply the background and the
 * padding around them.
 */
const Services = () => {
  const t = useText();
  return services.map(([picture, tx]) => (
    <View key={tx} style={styles.row}>
      <Image source={Images[picture]} style={styles.service} />
      <Text style={whiteTexts.text}>{t(tx)}</Text>
    </View>
  ));
};

/**
 * The second line takes the first filled value of chuc_vu and majors, then a fixed name. An empty
 * string is passed over as well: with chuc_vu '' and majors 'Cardiology' it reads 'Cardiology'.
 */
const Member = ({ doctor_id, avatar, name, chuc_vu, majors }: OrganisationMember) => {
  const { navigate } = useOwnScreen();
  return (
    <Touchable onPress={() => navigate('WorkspaceMemberDetail', { doctor_id })} style={styles.row}>
      <Avatar path={avatar} fallback={Images.CHAT_AVATAR} size={48} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={whiteTexts.strong}>
          {name}
        </Text>
        <Text numberOfLines={1} style={whiteTexts.text}>
          {chuc_vu || majors || 'Ruxacare'}
        </Text>
      </View>
    </Touchable>
  );
};

/** What the partner offers its doctors: colleagues and services. */
export const PartnerSpace = ({ members }: { members: Loading<OrganisationMember[]> }) => {
  const t = useText();
  // An index into the titles given to TabMenu: 0 is the doctors, 1 the services. Reordering the
  // titles means changing the comparison with 1 below too. Since the query lives in the parent,
  // switching tabs here doesn't discard its result.
  const [tab, setTab] = useState(0);
  return (
    <View style={styles.space}>
      <View style={styles.bar}>
        <Text role="heading" style={textStyles.title}>
          RUXACARE Space
        </Text>
      </View>
      <TabMenu
        isDark
        titles={[t('common.doctor'), t('homeRuxa.service')]}
        current={tab}
        onChange={setTab}
      />
      {tab === 1 ? (
        <View style={styles.rows}>
          <Services />
        </View>
      ) : (
        <Loaded isPart query={members}>
          {(doctors) => (
            <View style={styles.rows}>
              {doctors.map((doctor) => (
                <Member key={doctor.doctor_id} {...doctor} />
              ))}
            </View>
          )}
        </Loaded>
      )}
    </View>
  );
};

/**
 * The space and the rows both have flexGrow, so that the dark background can reach down over spare
 * height when the list is short. The row style serves doctors and services alike, and its minimum
 * height lets a row grow with its text.
 */
const styles = StyleSheet.create({
  space: { flexGrow: 1, marginTop: 8 },
  bar: {
    alignItems: 'center',
    backgroundImage: `linear-gradient(90deg, ${Colors.orange_240}, ${Colors.orange_370}, ${Colors.yellow_250})`,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    justifyContent: 'center',
    minHeight: 52,
  },
  rows: { backgroundColor: Colors.gray_715, flexGrow: 1, paddingBottom: 24, paddingHorizontal: 24 },
  row: {
    alignItems: 'center',
    borderBottomColor: Colors.neutral_60,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 16,
    minHeight: 56,
    paddingVertical: 12,
  },
  service: { height: 24, tintColor: Colors.white, width: 24 },
  texts: { flex: 1, gap: 4 },
});
