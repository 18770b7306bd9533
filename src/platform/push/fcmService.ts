export const fcmService = {
  setBadgeCount(_count?: number) {},
};
