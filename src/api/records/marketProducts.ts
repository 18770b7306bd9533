import type { Id } from './identity';
import type { Dong } from './values';

export type EcomCategory = { id: Id; name: string };

export type EcomProduct = {
  id: Id;
  slug: string;
  name: string;
  /** A full address */
  primary_image: string;
  /** Further pictures, as JSON text `[{ "url": address }]` */
  thumbnail_image: string | null;
  short_desc: string;
  /** HTML */
  description: string;
  category: { name: string };
  dosage_form: string;
  specifications: string;
  ingredient: string;
  indication: string;
  /** Contraindications */
  notes: string;
  /** One brand, in spite of the name */
  brands: { name: string } | null;
  manufacturer: string;
  origin: string;
  /** The first gives the price and unit that lists show. */
  variants: EcomVariant[];
};

export type EcomVariant = {
  id: Id;
  price: Dong;
  ecom_unit: { name: string };
  /** The stock; without it the variant is sold out. */
  ecom_warehouse_variants?: { balance: number };
};
