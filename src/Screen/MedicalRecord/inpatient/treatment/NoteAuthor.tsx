import { Text } from 'react-native';
import type { EmrTreatment } from '../../../../api/records/medicalRecords';
import { textStyles } from '../../../../Components/texts/textStyles';
import { authorText } from '../../../../utils/authorText';

type Props = { note: Pick<EmrTreatment, 'note_by' | 'note_at'> };

/** Else a note would pass for the word of whoever has signed the sheet, also once it is taken away. */
export const NoteAuthor = ({ note: { note_by, note_at } }: Props) =>
  note_by ? <Text style={textStyles.quiet}>{authorText(note_by, note_at)}</Text> : null;
