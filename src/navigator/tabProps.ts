/** What the tabs need beside their screens. */
export const tabProps = {};
