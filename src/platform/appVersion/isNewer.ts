/** Whether a version like "1.10.2" is later than another. */
export const isNewer = (version: string, than: string) => {
  const numbers = [version, than].map((text) => text.split('.').map(Number));
  const [a = [], b = []] = numbers;
  // For "1.10" against "1.9.3" the first difference is at index 1, where 10 > 9 as numbers;
  // missing parts count as 0.
  const place = Array.from({ length: Math.max(a.length, b.length) }, (_, index) => index).find(
    (index) => (a[index] || 0) !== (b[index] || 0),
  );
  return place !== undefined && (a[place] || 0) > (b[place] || 0);
};
