import dayjs from 'dayjs';

type Message = { createdAt?: Date | string | number };

/** Whether two messages stand below the same date line. */
export const isSameDay = (message: Message, previous?: Message | null) =>
  !!previous?.createdAt && dayjs(message.createdAt).isSame(previous.createdAt, 'day');
