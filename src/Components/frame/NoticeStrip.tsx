/** The phone shows its notices itself. */
export const NoticeStrip = () => null;
