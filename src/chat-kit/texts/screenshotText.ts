/** The whole text of the message that a phone sends when its doctor takes a picture of the chat. */
export const SCREENSHOT_TEXT = '_Tôi vừa chụp ảnh màn hình_';
