/** What a JWT says, not checked: that is the server's business. */
export const tokenClaims = (token: string): Record<string, unknown> => {
  const payload = token.split('.')[1] ?? '';
  return JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')));
};
