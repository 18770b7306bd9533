/** Android's notice that the app is heard; iPhones and browsers show it by themselves. */
export const showLiveNotice = (_isOn: boolean) => {};
