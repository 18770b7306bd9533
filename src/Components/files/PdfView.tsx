/*
 * Asks the server for the document's age, then hands the native viewer the address with that age
 * as the limit for its cached copy. Until the answer is there a spinner stands in, and after an
 * error an offer to load again. Source and failure are both remembered with their address, so
 * neither carries over to another document.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Pdf, { type Source } from 'react-native-pdf';
import { Colors, getColor } from '../../utils/colors';
import { LoadFailed } from '../lists/LoadFailed';
import { documentAge } from './pdf/documentAge';
import type { PdfViewProps } from './pdf/PdfViewProps';

/** The copy on the phone, unless the document has been issued anew since. */
const useSource = (url: string) => {
  const [source, setSource] = useState<Source>();
  useEffect(() => {
    // An answer that comes after the address has changed must not replace the newer one's source.
    let isShown = true;
    void documentAge(url).then((expiration) => {
      if (isShown) setSource({ uri: url, cache: true, expiration });
    });
    return () => {
      isShown = false;
    };
  }, [url]);
  // After a change of address the state still holds the old source until the new age is known.
  return source?.uri === url ? source : undefined;
};

/** The pages of a document below each other, filling the space that there is. */
export const PdfView = ({ url, onError }: PdfViewProps) => {
  const source = useSource(url);
  const [failed, setFailed] = useState<string>();
  if (failed === url) return <LoadFailed onReload={() => setFailed(undefined)} />;
  const spinner = <ActivityIndicator size="large" color={getColor('main-color')} />;
  if (!source) return <View style={[styles.pages, styles.waiting]}>{spinner}</View>;

  return (
    <Pdf
      source={source}
      trustAllCerts={false}
      fitPolicy={0}
      renderActivityIndicator={() => spinner}
      onError={(failure) => {
        // The viewer is unmounted by this; `onReload` clears the address and mounts a fresh one.
        setFailed(url);
        onError?.(failure);
      }}
      style={styles.pages}
    />
  );
};

const styles = StyleSheet.create({
  pages: { backgroundColor: Colors.white, flex: 1 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
