/**
 * The network that a request comes from. Behind one IPv6 line lie more addresses than anybody could count:
 * whoever comes from ever new ones is still one.
 */
export const networkOf = (address = '') => {
  if (!address.includes(':') || address.includes('.')) return address;
  const [before = [], after = []] = address
    .split('::')
    .map((part) => part.split(':').filter(Boolean));
  const zeros = Array(8 - before.length - after.length).fill('0');
  return [...before, ...zeros, ...after].slice(0, 4).join(':');
};
