/** What is chosen after a touch on one of the things that can be chosen */
export const toggled = <Thing extends { id: unknown }>(chosen: Thing[], touched: Thing) => {
  const others = chosen.filter(({ id }) => id !== touched.id);
  return others.length < chosen.length ? others : [...chosen, touched];
};
