import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import { Colors, getColor } from '../../utils/colors';
import { LoadFailed } from '../lists/LoadFailed';
import type { PdfViewProps } from './pdf/PdfViewProps';

/** The pages of a document below each other, filling the space that there is. */
export const PdfView = ({ url, onError }: PdfViewProps) => {
  const [failed, setFailed] = useState<string>();
  if (failed === url) return <LoadFailed onReload={() => setFailed(undefined)} />;

  return (
    <Pdf
      source={{ uri: url, cache: true }}
      trustAllCerts={false}
      fitPolicy={0}
      renderActivityIndicator={() => (
        <ActivityIndicator size="large" color={getColor('main-color')} />
      )}
      onError={(failure) => {
        setFailed(url);
        onError?.(failure);
      }}
      style={styles.pages}
    />
  );
};

const styles = StyleSheet.create({ pages: { backgroundColor: Colors.white, flex: 1 } });
