export type QrCameraProps = {
  /** Called with the text of each code in view, many times a second. */
  onRead: (text: string) => void;
  /** The doctor has refused the camera, or there is none. */
  onRefused: () => void;
};
