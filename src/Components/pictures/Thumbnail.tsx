import { StyleSheet } from 'react-native';
import { Colors } from '../../utils/colors';
import { Photo, type PhotoProps } from './Photo';

/** A small picture of a file. It has an edge, as papers and charts are as white as the page. */
export const Thumbnail = ({ style, ...photo }: PhotoProps) => (
  <Photo {...photo} style={[styles.edge, style]} />
);

const styles = StyleSheet.create({ edge: { borderColor: Colors.gray_300, borderWidth: 1 } });
