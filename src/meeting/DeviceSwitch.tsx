import type { ImageSourcePropType } from 'react-native';
import type { TextKey } from '../i18n/textKey';
import { useText } from '../i18n/useText';
import { Colors } from '../utils/colors';
import { RoundButton } from './RoundButton';

type Props = {
  tx: TextKey;
  /** On and off */
  pictures: [ImageSourcePropType, ImageSourcePropType];
  isOn: boolean;
  onChange: (isOn: boolean) => void;
};

/** Camera or microphone, chosen before the doctor goes in */
export const DeviceSwitch = ({ tx, pictures, isOn, onChange }: Props) => {
  const t = useText();
  return (
    <RoundButton
      label={t(tx)}
      color={isOn ? '#EAECF0' : '#EA4335'}
      tint={isOn ? Colors.black : Colors.white}
      picture={pictures[isOn ? 0 : 1]}
      isOn={isOn}
      onPress={() => onChange(!isOn)}
    />
  );
};
