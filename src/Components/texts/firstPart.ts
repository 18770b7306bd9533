/** About two screens: whatever stands below a longer text would be hard to reach. */
const SHORT = 3000;
const FEW_LINES = 60;

/** What is shown of a text until somebody asks for the rest */
export const firstPart = (text: string, short = SHORT) => {
  const part = text.split('\n', FEW_LINES).join('\n').slice(0, short);
  return part.length < text.length ? `${part.trimEnd()}...` : text;
};
