/*
 * Says what can be told of an order from its own fields: its kind, its state, whether it has a
 * result, and the group it is listed in. The groupings by day and by time come from one function,
 * which is given the way a date becomes a group's title.
 */
import type { EmrIndication } from '../../../../api/records/medicalRecords';
import type { Id } from '../../../../api/records/values';
import { translate } from '../../../../i18n/i18n';
import { Colors } from '../../../../utils/colors';
import { DAY, EXACT_TIME } from '../../../../utils/timeFormats';
import { dayText, writtenTime } from '../../records';

export const orderKinds = {
  laboratory: { type: 1, title: 'Phiếu xét nghiệm' },
  imaging: { type: 2, title: 'Chẩn đoán hình ảnh' },
} as const;

export type OrderKind = keyof typeof orderKinds;

/**
 * The conversion lets a status sent as the text "0" count like the number 0. An undefined one
 * becomes NaN and isn't waiting.
 */
export const isWaiting = ({ status }: EmrIndication) => Number(status) === 0;

const states: Partial<Record<number, { label: string; color: string }>> = {
  0: { label: 'Đang chờ KQ', color: Colors.warning_50 },
  1: { label: 'Đã có KQ', color: Colors.success_50 },
};

/** Nothing for a state that the app doesn't know */
export const orderStatus = ({ status }: EmrIndication) => states[Number(status)];

/**
 * An empty object counts as no result.
 */
export const hasResult = ({ result }: EmrIndication) => !!result && Object.keys(result).length > 0;

/** The order as it was just read; what that answer leaves out stays as the list has it. */
export const withNews = (listed: EmrIndication, news?: Partial<EmrIndication>): EmrIndication => ({
  ...listed,
  ...news,
  ...(news?.result && { result: { ...listed.result, ...news.result } }),
});

/** "09:05:00 • 03/02/2026" */
export const timeText = (date: string) => writtenTime(date, `${EXACT_TIME} • ${DAY}`);

/** Groups the orders without sorting them. */
const ordersBy = (titleOf: (date: string) => string) => (orders: readonly EmrIndication[]) => {
  // A Map keeps the order in which titles first came up. Orders of 3, 2 and 3 February thus give
  // two groups: the first and third order, then the second.
  const groups = new Map<string, EmrIndication[]>();
  for (const order of orders) {
    // The title is also the group's key, so orders whose date gives no text end up together in one
    // group.
    const title = titleOf(order.date) || translate('health_record.noDay');
    groups.set(title, [...(groups.get(title) ?? []), order]);
  }
  return [...groups].map(([title, group]) => ({ title, orders: group }));
};

export const ordersByDay = ordersBy(dayText);
export const ordersByTime = ordersBy(timeText);

export const idsOf = (orders: { id: Id }[]) => orders.map(({ id }) => id);
