/*
 * Draws the code field and, below it, what has become of the typed code. The text lives in the
 * `joining` object that the parent passes in, so typing and the QR screen both write through the
 * same `setCode`, and this component keeps no state of its own. A whole code hands over to
 * `Loaded`, which follows the search and shows either the circle or the error line.
 */
import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { FieldLabel } from '../../../../Components/forms/FieldLabel';
import { InputField } from '../../../../Components/forms/InputField';
import { Loaded } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import type { Joining } from '../useCircleJoining';
import { FoundCircle } from './FoundCircle';

export const JoinFields = ({ joining }: { joining: Joining }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // `code` is the raw text while `isWhole` judges the trimmed one. An empty field shows nothing
  // below it; a code of the wrong length, or one of blanks alone, shows the error line without
  // waiting for a search.
  const { code, setCode, isWhole, search } = joining;
  return (
    <View style={styles.fields}>
      <View>
        <FieldLabel isRequired tx="AddCircle.circleCode" />
        <InputField
          label={t('AddCircle.codePlaceholder')}
          autoCapitalize="characters"
          autoCorrect={false}
          value={code}
          onChangeText={setCode}
        >
          <IconButton
            icon={Images.SCAN}
            label={t('common.scanqr')}
            onPress={() => navigate('AddCircleQRScan', { setCircleCode: setCode })}
          />
        </InputField>
      </View>
      {isWhole ? (
        <Loaded isPart query={search} empty={<UnknownCode />}>
          {(circle) => <FoundCircle circle={circle} />}
        </Loaded>
      ) : code ? (
        <UnknownCode />
      ) : null}
    </View>
  );
};

/**
 * Serves both cases, a code of the wrong length and a search without a result, so that they read
 * the same.
 */
const UnknownCode = () => (
  <View role="status" style={styles.unknown}>
    <Image source={Images.ERROR} resizeMode="contain" style={styles.mark} />
    <TranslatedText tx="AddCircle.alertCircle" style={styles.mistake} />
  </View>
);

const styles = StyleSheet.create({
  fields: { gap: 16 },
  unknown: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  mark: { height: 20, width: 20 },
  mistake: { ...textStyles.text, color: Colors.error, flex: 1 },
});
