/*
 * Draws the form with which a doctor opens a topic for a patient. The route supplies the patient,
 * while useNewTopic holds the plans, the chosen plan, the text, the files and the sending state,
 * so this component keeps only whether the plan dialog is open. Both pickers and the attachment
 * strip change the same files through setFiles, and the dialog reports its choice through setPlan.
 * Pressing Send hands over to the hook's send, and an overlay covers the form while isSending is
 * true.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { pickDocumentAttachment, pickPhotoAttachments } from '../../../utils/files/pickAttachments';
import { AttachmentStrip } from './parts/AttachmentStrip';
import { CareplanSelectModal } from './parts/CareplanSelectModal';
import { Labelled } from './parts/Labelled';
import { textStyles } from './parts/textStyles';
import type { NewTopicParams } from './records';
import { useNewTopic } from './useNewTopic';

/** Opens a topic with a patient. */
export default function NewTopic() {
  // Used for the labels that must be plain strings, such as aria-label and placeholder; components
  // with a tx prop are given the key instead.
  const t = useText();
  // The name is only displayed as the recipient; person_id is what ties the plans and the new
  // topic to the patient.
  const { name, person_id } = useRoute<RouteProp<{ NewTopic: NewTopicParams }>>().params;
  // An empty content disables Send and greys it. A missing plan does not: the press still reaches
  // send, which has to deal with it. While plan is undefined the row shows no arrow, yet it can be
  // pressed, and the dialog then lists whatever is in plans.
  const { plans, plan, setPlan, content, setContent, files, setFiles, send, isSending } =
    useNewTopic(person_id);
  // Kept apart from the chosen plan, so closing the dialog without choosing leaves the plan as it
  // was.
  const [isChoosing, setChoosing] = useState(false);

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('NewTopic.message')}
        customBackIconStyle={styles.back}
        RightComponents={
          <PrimaryButton
            tx="NewTopic.postComment"
            disabled={content === ''}
            onPress={send}
            customStyle={[styles.send, content === '' && styles.disabled]}
          />
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Labelled tx="NewTopic.sendTo" text={name} />
        <Pressable role="combobox" onPress={() => setChoosing(true)} style={styles.plan}>
          <View style={styles.planName}>
            <Labelled tx="NewTopic.careplan" text={plan?.diseases_name} />
          </View>
          {plan ? <Image source={Images.DOWN} resizeMode="contain" style={styles.arrow} /> : null}
        </Pressable>
        <TextInput
          multiline
          numberOfLines={5}
          value={content}
          onChangeText={setContent}
          aria-label={t('NewTopic.contentPlaceholder')}
          placeholder={t('NewTopic.contentPlaceholder')}
          placeholderTextColor={getColor('text-muted')}
          style={[textStyles.text, styles.message]}
        />
        <View style={styles.pickers}>
          <IconButton
            icon={Images.UPLOAD_IMAGE}
            label={t('components.image')}
            onPress={() => void pickPhotoAttachments(setFiles)}
            style={styles.picker}
          />
          <IconButton
            icon={Images.UPLOAD_FILE}
            label={t('components.document')}
            onPress={() => void pickDocumentAttachment(setFiles)}
            style={styles.picker}
          />
        </View>
        <AttachmentStrip files={files} setFiles={setFiles} />
      </ScrollView>
      <CareplanSelectModal
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        CareplanList={plans}
        isSelectedCareplan={plan}
        onSelectCareplan={setPlan}
      />
      {isSending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/**
 * In the style array, disabled comes after send, so its grey background replaces the blue one
 * while the other send styles stay. The flex on planName gives the name the free width and keeps
 * the arrow at the right edge.
 */
const styles = StyleSheet.create({
  back: { tintColor: Colors.gray_600 },
  send: { alignSelf: 'center', backgroundColor: '#476DD6', minHeight: 40, paddingVertical: 8 },
  disabled: { backgroundColor: '#A5ABB3' },
  form: { gap: 16, padding: 16 },
  plan: {
    alignItems: 'center',
    borderBottomColor: '#E0E0E0',
    borderBottomWidth: 1,
    borderTopColor: '#E0E0E0',
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 60,
    paddingVertical: 12,
  },
  planName: { flex: 1 },
  arrow: { height: 20, width: 20 },
  message: { minHeight: 100, textAlignVertical: 'top' },
  pickers: { flexDirection: 'row', gap: 8 },
  picker: { height: 44, width: 44 },
});
