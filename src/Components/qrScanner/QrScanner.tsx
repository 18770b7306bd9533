import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { CameraRefused } from './CameraRefused';
import { QrCamera } from './QrCamera';
import { Viewfinder } from './Viewfinder';

type Props = {
  /** A code that stays in view is read again and again. */
  onRead: (text: string) => void;
  /** Milliseconds between two reads */
  pause?: number;
};

/** Reads QR codes with the camera as long as its screen is in front. */
export const QrScanner = ({ onRead, pause = 250 }: Props) => {
  const isInFront = useIsFocused();
  const [isRefused, setRefused] = useState(false);
  const nextRead = useRef(0);

  const read = (text: string) => {
    const now = Date.now();
    if (now < nextRead.current) return;
    nextRead.current = now + pause;
    onRead(text);
  };

  return (
    <View style={styles.area}>
      {isRefused ? (
        <CameraRefused onRetry={() => setRefused(false)} />
      ) : (
        <>
          {isInFront ? <QrCamera onRead={read} onRefused={() => setRefused(true)} /> : null}
          <Viewfinder />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  area: { backgroundColor: Colors.black, flex: 1, overflow: 'hidden' },
});
