import type { EcomVariant } from '../../src/api/records/market.ts';
import { addFile } from '../storage.ts';
import { countFrom } from '../Table.ts';
import { withoutAccents } from '../withoutAccents.ts';
import { type CategoryRecord, categories, products, suppliers } from './catalogue.ts';
import { backOfPacket, packetOf } from './packaging.ts';
import { productFacts } from './productFactSamples.ts';
import { type Row, type Shelf, shelves } from './productSamples.ts';

const hospital = suppliers.add({ id: 71, org_id: 201, scope: 'organization', scope_id: 201 });
const others = [202, 203, 213, 214].map((org_id) =>
  suppliers.add({ org_id, scope: 'organization', scope_id: org_id }),
);

const newVariantId = countFrom(9001);

/** A unit with its price in thousands of đồng */
const unit = (name: string, price: number, balance = 240): EcomVariant => ({
  id: newVariantId(),
  price: price * 1000,
  ecom_unit: { name },
  ecom_warehouse_variants: { balance },
});

const slugOf = (name: string, supplierId: number) =>
  `${withoutAccents(name)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')}-${supplierId}`;

let drawn = 0;

const pictureOf = (slug: string, shelf: Shelf, [name, , , brand, , shape]: Row) =>
  addFile(`products/${slug}.png`, packetOf(shape ?? shelf.shape, brand, name, drawn++));

const addProduct = (supplierId: number, category: CategoryRecord, shelf: Shelf, row: Row) => {
  const [name, specifications, price, brand, ingredient] = row;
  const slug = slugOf(name, supplierId);
  const { dosage_form, indication, notes } = { ...shelf, ...productFacts[name] };
  return products.add({
    supplierId,
    slug,
    name,
    specifications,
    ingredient,
    dosage_form,
    indication,
    notes,
    status: 'available',
    primary_image: pictureOf(slug, shelf, row),
    thumbnail_image: null,
    short_desc: `${name} của ${brand}, ${specifications.toLowerCase()}. ${indication}`,
    description: `<h3>${name}</h3><p>${indication}</p><h5>Bảo quản</h5><p>Nơi khô ráo, dưới 30°C, tránh ánh nắng trực tiếp.</p>`,
    category: { id: category.id, name: category.name },
    brands: { name: brand },
    manufacturer: `Công ty TNHH ${brand}`,
    origin: 'Việt Nam',
    variants: [unit(specifications.replace(/ .*/, ''), price)],
  });
};

/** The first `size` rows of each shelf. */
const fillShelves = (supplierId: number, size: number) => {
  for (const [index, shelf] of shelves.entries()) {
    const priority = shelves.length - index;
    const category = categories.add({ supplierId, name: shelf.name, priority });
    for (const row of shelf.rows.slice(0, size)) addProduct(supplierId, category, shelf, row);
  }
};

fillShelves(hospital.id, 20);
for (const { id } of others) fillShelves(id, 2);

/** A product of the hospital's shop that is unlike the others. */
const special = (shelfName: string, row: Row) => {
  const shelf = shelves.find(({ name }) => name === shelfName);
  const category = categories.rows.find(({ name }) => name === shelfName);
  if (!shelf || !category) throw new Error(`No shelf ${shelfName}`);
  return addProduct(hospital.id, category, shelf, row);
};

const masks: Row = ['Khẩu trang y tế 4 lớp', 'Thùng 50 hộp', 1250, 'Vigarda', 'Vải'];
special('Găng tay, khẩu trang', masks).variants.push(unit('Hộp', 32));

const vitamin: Row = ['Vitamin C 500 mg', 'Hộp 10 vỉ', 68, 'Savimo', 'Acid ascorbic'];
special('Vitamin, dinh dưỡng', vitamin).variants.push(unit('Vỉ', 8, 0));

const fluTest: Row = ['Test nhanh cúm A/B', 'Hộp 25 test', 540, 'Lumeka', 'Kháng thể'];
special('Que thử, xét nghiệm', fluTest).variants = [unit('Hộp', 540, 0)];

const cotton: Row = ['Bông y tế cắt miếng', '', 12, '', 'Bông'];
Object.assign(special('Băng gạc, sát khuẩn', cotton), {
  brands: null,
  short_desc: '',
  description: '',
  manufacturer: '',
  variants: [unit('Gói', 12)],
});

const mercury: Row = ['Nhiệt kế thủy ngân', 'Hộp 1 chiếc', 25, 'Lumeka', '', 'thermometer'];
Object.assign(special('Thiết bị theo dõi', mercury), {
  status: 'unavailable',
  variants: [unit('Hộp', 25, 0)],
});

const meter: Row = ['Máy đo huyết áp bắp tay', 'Hộp 1 máy, 1 vòng bít', 1150, 'Lumeka', ''];
const inTheBox = ['1 máy đo', '1 vòng bít 22–42 cm', '4 pin AA', '1 túi đựng', 'Bảo hành 5 năm'];
const howTo = ['1. Ngồi nghỉ 5 phút', '2. Quấn vòng bít ngang tim', '3. Nhấn nút, không nói'];
const furtherPictures = [
  addFile('products/huyet-ap-trong-hop.png', backOfPacket('Trong hộp có', inTheBox, 3)),
  addFile('products/huyet-ap-cach-do.png', backOfPacket('Cách đo', howTo, 3)),
];
Object.assign(special('Thiết bị theo dõi', meter), {
  thumbnail_image: JSON.stringify(furtherPictures.map((url) => ({ url }))),
  description: `<h3>Đo đúng tại nhà</h3>
    <p>Máy tự bơm, tự xả và nhớ 2 × 60 lần đo của hai người. Đèn báo cho biết vòng bít đã quấn đúng.</p>
    <h5>Cách đo</h5>
    <p>Ngồi nghỉ 5 phút, hai chân chạm đất, cánh tay đặt ngang tim. Đo hai lần cách nhau một phút, sáng và tối.</p>
    <h5>Khi nào gọi bác sĩ</h5>
    <p>Huyết áp từ 180/120 mmHg trở lên, hoặc kèm đau ngực, khó thở, yếu liệt: gọi 115.</p>
    <p>Hướng dẫn của nhà sản xuất: <a href="https://lumeka.example/huyet-ap">lumeka.example/huyet-ap</a></p>`,
});
