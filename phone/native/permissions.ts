/** How Expo's modules answer when they are asked whether they may */
export const granted = async () => ({ granted: true, status: 'granted', canAskAgain: true });
