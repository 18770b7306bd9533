// On phones, React Native's own element inspector tells.
export {};
