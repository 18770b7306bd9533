/*
 * Draws the reject and accept buttons in a bar at the bottom; what an answer does is left wholly
 * to the two callbacks.
 */
import { StyleSheet } from 'react-native';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { Colors } from '../../../../utils/colors';

type Props = { onAccept: () => void; onReject: () => void };

export const AnswerBar = ({ onAccept, onReject }: Props) => (
  <BottomBar>
    <ButtonPair
      lesser={{ tx: 'CareplanNewDetail.reject', color: Colors.blue_6, onPress: onReject }}
      main={{ tx: 'CareplanNewDetail.accept', onPress: onAccept, customStyle: styles.accept }}
    />
  </BottomBar>
);

/**
 * Accept is filled with the same blue that colours the reject button.
 */
const styles = StyleSheet.create({ accept: { backgroundColor: Colors.blue_6 } });
