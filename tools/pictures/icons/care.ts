/*
 * Icons for patient care and, in a table of their own, for the market. The numbered menu entries
 * go through `menu`, so they share one weight, colour and size.
 */
import { black, blue, ink, slate } from '../colors.ts';
import { type Pictures, sized } from '../drawing.ts';
import { duo, line, solid } from '../icon.ts';

/**
 * 128 pixels replace the usual 96, while the coordinates stay 256 by 256.
 */
const menu = (name: string) => sized(128, duo(name, blue));

/** What doctors watch over. */
export const care: Pictures = {
  MENU_1_PARTIENT_DETAIL: menu('thermometer'),
  MENU_2_PARTIENT_DETAIL: menu('pill'),
  MENU_3_PARTIENT_DETAIL: menu('test-tube'),
  MENU_4_PARTIENT_DETAIL: menu('heartbeat'),
  MENU_5_PARTIENT_DETAIL: menu('bone'),
  MENU_6_PARTIENT_DETAIL: menu('chat-centered-text'),
  MENU_7_PARTIENT_DETAIL: menu('folder-user'),
  MEDICAL: duo('first-aid-kit', blue),
  MEDICINE: duo('pill', blue),
  TEST: duo('test-tube', blue),
  HEALTH_PLUS: solid('first-aid', blue),
  CHART: line('chart-line', blue),
  pulse: line('pulse', black),
  MDT_DISEASE: duo('clipboard-text', blue),
  MDT_DISEASES: sized(144, duo('clipboard-text', blue)),
};

/**
 * `coin` and `coin_fill` are one icon in two weights, so a new shape has to be set in both.
 */
export const market: Pictures = {
  shopping_basket: line('shopping-cart-simple', slate),
  package: line('package', ink),
  map_pin: line('map-pin', ink),
  coin: line('coins', ink),
  coin_fill: solid('coins', '#FF8800'),
};
