import type { ConfigPlugin } from 'expo/config-plugins';

type Texts = Record<'vi' | 'en' | 'fr', string>;

const calendar: Texts = {
  vi: 'Để ghi lịch hẹn và lịch họp của bạn vào lịch trên điện thoại.',
  en: 'To write your appointments and meetings into this phone’s calendar.',
  fr: 'Pour inscrire vos rendez-vous et réunions dans le calendrier du téléphone.',
};

/** Why an iPhone's question is asked */
const texts: Record<string, Texts> = {
  NSCameraUsageDescription: {
    vi: 'Để bệnh nhân và đồng nghiệp thấy bạn khi gọi video, để chụp ảnh gửi đi và quét mã QR.',
    en: 'So that patients and colleagues see you in video calls, to take pictures you send, and to scan QR codes.',
    fr: 'Pour que patients et confrères vous voient en appel vidéo, pour prendre les photos que vous envoyez et scanner les codes QR.',
  },
  NSMicrophoneUsageDescription: {
    vi: 'Để bệnh nhân và đồng nghiệp nghe bạn khi gọi và họp.',
    en: 'So that patients and colleagues hear you in calls and meetings.',
    fr: 'Pour que patients et confrères vous entendent dans les appels et les réunions.',
  },
  NSPhotoLibraryUsageDescription: {
    vi: 'Để chọn ảnh và video mà bạn gửi trong trò chuyện hoặc thêm vào hồ sơ.',
    en: 'To choose the pictures and films that you send in chats or add to records.',
    fr: 'Pour choisir les photos et vidéos que vous envoyez dans les discussions ou ajoutez aux dossiers.',
  },
  NSPhotoLibraryAddUsageDescription: {
    vi: 'Để lưu vào thư viện những ảnh bạn muốn giữ lại.',
    en: 'To keep pictures that you save in your photo library.',
    fr: 'Pour garder dans votre photothèque les images que vous enregistrez.',
  },
  NSLocalNetworkUsageDescription: {
    vi: 'Để gọi trực tiếp tới đồng nghiệp dùng chung mạng Wi-Fi, hình và tiếng rõ hơn.',
    en: 'To reach colleagues on the same Wi-Fi directly, with better picture and sound in calls.',
    fr: 'Pour joindre directement les confrères sur le même Wi-Fi, avec une image et un son meilleurs.',
  },
  NSCalendarsUsageDescription: calendar,
  NSCalendarsWriteOnlyAccessUsageDescription: calendar,
};

const textsIn = (language: keyof Texts) =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, text[language]]));

/** The reasons for the iPhone's permission questions, in the phone's language. */
const withPermissionTexts: ConfigPlugin = (config) => {
  // Android's check of a release may refuse texts that one of its languages lacks.
  const android = { app_name: config.name };
  return {
    ...config,
    ios: { ...config.ios, infoPlist: { ...config.ios?.infoPlist, ...textsIn('en') } },
    locales: {
      vi: { ios: textsIn('vi'), android },
      en: { ios: textsIn('en'), android },
      fr: { ios: textsIn('fr'), android },
    },
  };
};

export default withPermissionTexts;
