import { StyleSheet } from 'react-native';
import type { MdtCase } from '../../../api/records/mdtRooms';
import { MdtCaseCard } from './MdtCaseCard';

/** A case in a list as wide as the screen */
export const MdtCaseRow = ({ disease }: { disease: MdtCase }) => (
  <MdtCaseCard disease={disease} style={styles.row} />
);

const styles = StyleSheet.create({ row: { marginBottom: 8, marginHorizontal: 16 } });
