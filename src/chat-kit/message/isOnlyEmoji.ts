const EMOJI =
  /^(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|[\u{1F1E6}-\u{1F1FF}]|\u200D|\uFE0F|\s)+$/u;

/** Up to this many are drawn large. */
const FEW = 12;

export const isOnlyEmoji = (text = '') => text.length <= FEW && EMOJI.test(text);
