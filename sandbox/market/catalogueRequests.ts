import type { IncomingMessage } from 'node:http';
import { addressOf, matches, pageOf, type Requests, refusal } from '../router.ts';
import { categories, type ProductRecord, products, suppliers } from './catalogue.ts';
import './controls.ts';
import './samples.ts';

/** A picture as the phone that asks can load it. */
export const pictureAddress = (request: IncomingMessage, path: string) =>
  addressOf(request, `storage/${path}`);

const viewOf = (request: IncomingMessage, { supplierId, ...product }: ProductRecord) => {
  const further = JSON.parse(product.thumbnail_image ?? '[]') as { url: string }[];
  const addresses = further.map(({ url }) => ({ url: pictureAddress(request, url) }));
  return {
    ...product,
    supplier_id: supplierId,
    primary_image: pictureAddress(request, product.primary_image),
    thumbnail_image: product.thumbnail_image && JSON.stringify(addresses),
  };
};

const fits = (product: ProductRecord, query: URLSearchParams) => {
  const [status, category] = [query.get('status'), query.get('cate_id')];
  return (
    product.supplierId === Number(query.get('supplier_id')) &&
    (!status || product.status === status) &&
    (!category || product.category.id === Number(category)) &&
    matches(query.get('keyword'), product.name, product.brands?.name, product.ingredient)
  );
};

const priceOf = ({ variants }: ProductRecord) => variants[0]?.price ?? 0;

const inOrder = (rows: ProductRecord[], query: URLSearchParams) => {
  if (query.get('sort_by') !== 'price') return rows;
  const direction = query.get('order') === 'desc' ? -1 : 1;
  return rows.sort((a, b) => direction * (priceOf(a) - priceOf(b)));
};

export const catalogueRequests: Requests = {
  'GET api/go/ecom/supplier/:orgId': ({ params }) => {
    const supplier = suppliers.rows.find(({ org_id }) => org_id === Number(params.orgId));
    if (!supplier) throw refusal(404, { message: 'No market here' });
    return supplier;
  },
  'GET api/go/ecom/category': ({ query }) => {
    const rows = categories.rows
      .filter(({ supplierId }) => supplierId === Number(query.get('supplier_id')))
      .sort((a, b) => b.priority - a.priority)
      .map(({ id, name }) => ({ id, name }));
    return pageOf(rows, query, 50);
  },
  'GET api/go/ecom/products': ({ query, request }) => {
    const rows = products.rows.filter((product) => fits(product, query));
    const { data, page } = pageOf(inOrder(rows, query), query);
    return { data: data.map((product) => viewOf(request, product)), page };
  },
  'GET api/go/ecom/products/:slug': ({ params, request }) => {
    const product = products.rows.find(({ slug }) => slug === params.slug);
    if (!product) throw refusal(404, { message: 'No such product' });
    return viewOf(request, product);
  },
};
