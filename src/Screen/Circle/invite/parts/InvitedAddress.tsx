/*
 * Draws one address of an invitation with a button to remove it. An entry with an `id` shows the
 * user's picture, any other a mail icon, and the name gets a line only when there is one. As an
 * entry can be filled in after it was added, the same row can change from the one look to the
 * other.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import type { Invited } from '../invite';

type Props = { entry: Invited; onRemove: () => void };

export const InvitedAddress = ({ entry: { id, name, email, avatar }, onRemove }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      {id ? (
        <Avatar path={avatar} fallback={Images.DOCTORDEFAULT} size={SIZE} />
      ) : (
        <View style={styles.mail}>
          <Image source={Images.MAIL_CIRCLE} resizeMode="contain" style={styles.icon} />
        </View>
      )}
      <View style={styles.texts}>
        {name ? (
          <Text numberOfLines={1} style={textStyles.strong}>
            {name}
          </Text>
        ) : null}
        <Text numberOfLines={1} style={textStyles.quiet}>
          {email}
        </Text>
      </View>
      <IconButton
        icon={Images.CLOSE_CIRCLE}
        label={`${t('common.delete')}: ${email}`}
        onPress={onRemove}
      />
    </View>
  );
};

/**
 * Stands above `styles`, which reads it while the module loads. Half of it, 22, makes the
 * background of the mail icon a full circle.
 */
const SIZE = 44;

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 60 },
  mail: {
    alignItems: 'center',
    backgroundColor: Colors.gray_100,
    borderRadius: SIZE / 2,
    height: SIZE,
    justifyContent: 'center',
    width: SIZE,
  },
  icon: { height: 22, width: 22 },
  texts: { flex: 1, gap: 2 },
});
