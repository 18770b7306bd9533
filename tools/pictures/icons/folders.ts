/*
 * Tables of pictures for single areas of the app, each from a key to a drawing that is built when
 * the module loads. `line`, `bold`, `duo` and `solid` read an icon in one weight and give it a
 * colour; `inset`, `onTile` and `sized` then change its margin, ground or resolution. In `tabbar`
 * an active key has the same icon as its resting partner, filled and blue instead of outlined and
 * gray. File kinds come ready drawn from `fileKinds`, so a change there shows in both tables that
 * use them.
 */
import { blue, gray, green, ink, mist, red, slate, white } from '../colors.ts';
import { type Pictures, sized } from '../drawing.ts';
import { fileKinds } from '../fileKinds.ts';
import { bold, duo, inset, line, onTile, solid } from '../icon.ts';

/** The tab bar tints its icons. */
export const tabbar: Pictures = {
  WORKSPACE: line('house-line', gray),
  WORKSPACE_ACTIVE: solid('house-line', blue),
  EMR: line('clipboard-text', gray),
  EMR_ACTIVE: solid('clipboard-text', blue),
  CIRCLE: line('users-three', gray),
  CIRCLE_ACTIVE: solid('users-three', blue),
  CAREPLAN: line('heartbeat', gray),
  CAREPLAN_ACTIVE: solid('heartbeat', blue),
  CHAT: line('chat-circle-dots', gray),
  CHAT_ACTIVE: solid('chat-circle-dots', blue),
  ACCOUNT_TAB: line('user', gray),
  CONFERENCE_TAB: line('presentation', gray),
};

/** The account menu tints its icons. */
export const account: Pictures = {
  ACCOUNT_PERSON: line('user', blue),
  ACCOUNT_NOTIFICATION: line('bell', blue),
  ACCOUNT_PASSWORD: line('lock-key', blue),
  ACCOUNT_CALL: line('phone', blue),
  ACCOUNT_LANGUAGE: line('globe', blue),
  ACCOUNT_LOGOUT: line('sign-out', blue),
  ACCOUNT_COPY: line('copy', blue),
};

/**
 * `inset` makes a file of 96 * 40 / 24 = 160 pixels and shrinks the icon to 153.6 of 256 units.
 * Shown at 40 points, the icon itself then measures 24, like its neighbours. ARROW_BACK_HEADER and
 * CIRCLE_PLUS have no such margin, so at 40 points they would look larger than the rest.
 */
export const header: Pictures = {
  ARROW_BACK_HEADER: line('arrow-left', ink),
  PHONE_HEADER: inset(line('phone', blue)),
  MESSAGE_HEADER: inset(line('chat-circle-dots', blue)),
  CALENDAR_HEADER: inset(line('calendar-dots', blue)),
  CIRCLE_PLUS: sized(120, line('plus-circle', white)),
};

/**
 * On the menu tiles the icon takes 0.6 of the width, about 115 of the 192 pixels, and the pale
 * ground is part of the picture, so tinting one of them would colour the tile as well.
 */
export const workspace: Pictures = {
  PHONE_NUMBER: line('phone', blue),
  QR_CODE: line('qr-code', blue),
  EMAIL: line('envelope-simple', slate),
  MAIL_WORKSPACE: line('envelope-simple', blue),
  SETTING_GRAY: line('gear-six', slate),
  MEDICAL_SERVICES: line('first-aid-kit', blue),
  VIDEO: line('video-camera', blue),
  WORKSPACE_SELECTION: line('caret-up-down', blue),

  market_menu: sized(192, onTile(mist, duo('storefront', blue))),
  circle_menu: sized(192, onTile(mist, duo('users-three', blue))),
  work_space_menu: sized(192, onTile(mist, duo('stethoscope', blue))),
  organization_menu: sized(192, onTile(mist, duo('buildings', blue))),
  promo_code: sized(192, onTile(mist, duo('seal-percent', blue))),

  // On the doctor's card, which is dark blue.
  ARROW_UP_WORKSPACE: bold('trend-up', '#7FE3BC'),
  ARROW_DOWN_WORKSPACE: bold('trend-down', '#FFB8C4'),
  ARROW_MID_WORKSPACE: bold('arrow-right', white),

  ONLINE_WORKSPACE: solid('video-camera', green),
  OFFLINE_WORKSPACE: solid('hospital', green),
};

/**
 * CHAT_DOCUMENT has 144 pixels where the other entries keep 96; its box is the same, so only the
 * sharpness differs.
 */
export const chat: Pictures = {
  // Screens write the file's type over it.
  CHAT_DOCUMENT: sized(144, solid('file', blue)),
  TAG: line('hash', slate),
  GRAY_DOWN: bold('caret-down', gray),
  CHAT_PHONE: line('phone', ink),
  CHAT_MEMBERS: line('users', blue),
  CHAT_DESCRIPTION: line('text-align-left', blue),
  CHAT_SEARCH: line('magnifying-glass', slate),
  CHAT_FILE: line('file', slate),
  CHAT_ATTACHMENT: line('paperclip', slate),
  CHAT_SEND: solid('paper-plane-right', blue),
};

/**
 * States that swap are pairs to be changed together. The upvote and bookmark pairs differ in
 * weight and colour, the QA_SEND pair in colour alone, and CHECKED_CIRCLE and UNCHECKED_CIRCLE use
 * two different icons. The entries for documents are the very drawings of `fileKinds`, at 192
 * pixels instead of 96.
 */
export const circle: Pictures = {
  INVITATION_CIRCLE: line('envelope-open', slate),
  WAITING_CIRCLE: line('hourglass-medium', slate),
  CHAT_CIRCLE: line('chat-circle-dots', blue),
  EDIT_CIRCLE: line('pencil-simple-line', blue),
  OUT_CIRCLE: line('sign-out', red),
  CODE_CIRCLE: line('hash', blue),
  RECENT_CIRCLE: line('clock-clockwise', blue),
  SEED_CIRCLE: line('medal', blue),
  MEMBERS_CIRCLE: line('users-three', blue),
  EMAIL_CIRCLE: line('envelope-simple', blue),
  MAIL_CIRCLE: line('at', blue),
  UPLOAD_CIRCLE: line('upload-simple', white),
  UPLOAD_FILE_CIRCLE: line('file-arrow-up', blue),
  FOLDER_CIRCLE: line('folder-plus', blue),
  FILE_CIRCLE: line('folder-open', blue),
  CHECKED_CIRCLE: solid('radio-button', blue),
  UNCHECKED_CIRCLE: line('circle', gray),

  QA_CIRCLE: line('chats', blue),
  FILTER_QA_CIRCLE: line('funnel', slate),
  DOTS_QA_CIRCLE: bold('dots-three', slate),
  QA_UPVOTE_ACTIVE_CIRCLE: solid('arrow-fat-up', blue),
  QA_UPVOTE_INACTIVE_CIRCLE: line('arrow-fat-up', slate),
  QA_COMMENT_CIRCLE: line('chat-circle', slate),
  QA_BOOKMARK: line('bookmark-simple', ink),
  QA_BOOKMARK_ACTIVE: solid('bookmark-simple', blue),
  QA_NOTIFICATION: line('bell', ink),
  QA_LINK: line('link', ink),
  QA_EDIT: line('pencil-simple', ink),
  QA_TRASH: line('trash', red),
  QA_EYE: line('eye', ink),
  QA_EYE_BLIND: line('eye-slash', ink),
  QA_SEND: solid('paper-plane-right', gray),
  QA_SEND_ACTIVE: solid('paper-plane-right', blue),
  QA_ATTACH: line('image', blue),
  QA_POST_PHOTO: line('image', green),
  QA_POST_VIDEO: line('video-camera', red),

  WORD_DOCS_CIRCLE: fileKinds.docx,
  EXCEL_DOCS_CIRCLE: fileKinds.xlsx,
  PPT_DOCS_CIRCLE: fileKinds.ppt,
  PDF_DOCS_CIRCLE: fileKinds.pdf,
  ZIP_DOCS_CIRCLE: fileKinds.zip,
  IMAGE_DOCS_CIRCLE: fileKinds.image,
  VIDEO_DOCS_CIRCLE: fileKinds.video,
  LINK_DOCS_CIRCLE: fileKinds.link,
  PACS_DOCS_CIRCLE: fileKinds.pacs,
  FOLDER_DOCS_CIRCLE: fileKinds.folder,
  OTHER_DOCS_CIRCLE: fileKinds.other,
};

/**
 * `fileType_word` carries the label DOCX and `fileType_doc` the label DOC, so the two aren't
 * interchangeable. The keys keep their capitals, while draw.ts puts file names in lower case.
 */
export const fileType: Pictures = {
  fileType_folder: fileKinds.folder,
  fileType_word: fileKinds.docx,
  fileType_doc: fileKinds.doc,
  fileType_pdf: fileKinds.pdf,
  fileType_sheets: fileKinds.xlsx,
};

/**
 * A table even for one entry, because draw.ts expects a whole table of pictures for each folder it
 * goes through.
 */
export const emr: Pictures = {
  file_blue: solid('file-text', blue),
};
