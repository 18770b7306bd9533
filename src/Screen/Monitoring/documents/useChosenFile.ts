import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { FilePart } from '../../../utils/files/filePart';
import { showDocumentPicker } from '../../../utils/files/showDocumentPicker';
import { showNewImagePicker } from '../../../utils/pictures/showNewImagePicker';

export type ChosenFile = {
  name: string;
  /** Shows a photo. */
  preview?: string;
  /** Comes when the photo has been made smaller. */
  part?: FilePart;
};

/** One photo or document for an upload. */
export const useChosenFile = (photoTypes: string[]) => {
  const [file, setFile] = useState<ChosenFile>();

  const choosePhoto = () => {
    Keyboard.dismiss();
    showNewImagePicker({
      acceptedType: photoTypes,
      setResponse: ([photo]) => {
        if (!photo) return setFile(undefined);
        const { name, preview, formData: part } = photo.image;
        setFile({ name, preview, part });
      },
    }).catch(() => {
      // The doctor picked none.
    });
  };

  const chooseDocument = () => {
    Keyboard.dismiss();
    void showDocumentPicker((part) => setFile({ name: part.name, part }));
  };

  return { file, choosePhoto, chooseDocument, removeFile: () => setFile(undefined) };
};
