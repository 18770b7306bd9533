import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useDraft } from '../../../session/useDraft';
import type { FilePart } from '../../../utils/files/filePart';
import { preparing } from '../../../utils/files/preparing';
import { showDocumentPicker } from '../../../utils/files/showDocumentPicker';
import { showNewImagePicker } from '../../../utils/pictures/showNewImagePicker';

export type ChosenFile = {
  name: string;
  /** The address of a photo, to show it */
  preview?: string;
  /** What is uploaded. Absent while a photo is still being made smaller. */
  part?: FilePart;
};

/** One photo or document for an upload, kept together with the form's `draft`. */
export const useChosenFile = (photoTypes: string[], draft: string) => {
  const [ready, setReady] = useDraft<ChosenFile | undefined>(`${draft}/file`, undefined);
  // Not kept in the draft: nobody would finish it after the form was closed.
  const [unfinished, setUnfinished] = useState<ChosenFile>();

  const setFile = (file?: ChosenFile) => {
    setReady(file?.part && file);
    setUnfinished(file?.part ? undefined : file);
  };

  const choosePhoto = () => {
    Keyboard.dismiss();
    const picking = showNewImagePicker({
      acceptedType: photoTypes,
      setResponse: ([photo]) => {
        if (!photo) return setFile();
        const { name, preview, formData: part } = photo.image;
        setFile({ name, preview, part });
      },
    });
    preparing(picking).catch(() => {
      // The doctor picked none.
    });
  };

  const chooseDocument = () => {
    Keyboard.dismiss();
    void showDocumentPicker((part) => setFile({ name: part.name, part }));
  };

  return { file: ready ?? unfinished, choosePhoto, chooseDocument, removeFile: () => setFile() };
};
