/** Where Android lists the app's notices. app.json names the same one for pushes from outside. */
export const noticeChannel = {
  id: 'zeva-pro-channel-id',
  name: 'ZEVA Pro Channel',
  description: 'This is ZEVA Pro notificaion channel',
};
