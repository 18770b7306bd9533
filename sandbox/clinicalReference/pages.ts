/*
 * Builds the HTML of the reference: topic pages, grade pages and figure pages. Small helpers make
 * tables, bullets and links; sectionsOf puts them together into headed parts, and topicPage wraps
 * those with title, authors and related topics. Links carry slugs, grades, figure ids and citation
 * numbers in their addresses, and the spec takes those apart again, so a change of address format
 * has to be made in both. Texts are inserted without escaping, because the articles hold HTML.
 */
import type { Article } from './articles/article.ts';
import { graphics } from './graphics.ts';
import { articles, grades } from './samples.ts';

/**
 * The first row becomes the heading, the rest the body. With no rows at all, the default gives an
 * empty heading instead of an error.
 */
const tableOf = ([heads = [], ...rows]: string[][]) =>
  `<table><thead><tr>${heads.map((head) => `<th>${head}</th>`).join('')}</tr></thead><tbody>${rows
    .map((row) => `<tr>${row.map((cell) => `<td>${cell}</td>`).join('')}</tr>`)
    .join('')}</tbody></table>`;

const bullets = (texts: string[]) =>
  texts
    .map((text) => `<div class="bulletIndent1"><span class="glyph">●</span> ${text}</div>`)
    .join('');

const link = (address: string, text: string) => `<a href="${address}">${text}</a>`;
const topicLink = (slug: string) => {
  // An unknown slug still gives a link, with the slug itself as its text.
  const topic = articles.find((article) => article.slug === slug);
  return link(`/contents/${slug}?search=related`, topic?.title ?? slug);
};

/**
 * Bound to a slug first, so the result can be mapped over the treatments; the slug tells the grade
 * page which topic it was opened from.
 */
const graded =
  (slug: string) =>
  ([text, grade]: [string, string]) =>
    `${text} (${link(`/contents/grade/${grade}?title=Grade&topic=${slug}`, `Mức ${grade}`)})`;

/**
 * All figures of a topic share one link. Ids 101 and 102 give "imageKey=REF%2F101~REF%2F102",
 * where %2F is an encoded slash, and the text joins their titles. A topic without figures gets no
 * paragraph.
 */
const graphicsLink = ({ slug, graphics: ids }: Article) =>
  ids.length
    ? `<p>${link(
        `/contents/image?topicKey=${slug}&imageKey=${ids.map((id) => `REF%2F${id}`).join('~')}`,
        `Xem hình: ${ids.map((id) => graphics[id]?.title).join('; ')}`,
      )}</p>`
    : '';

/** The parts of a topic, each with its heading; the search finds them one by one. */
export const sectionsOf = (article: Article): [heading: string, html: string][] => {
  const { slug, table, references } = article;
  // Serves as both address and visible text: [1, 4] becomes "1,4".
  const range = references.join(',');
  // The order fixes the anchors, as topicPage numbers the parts from H1. The summary has to stay
  // first, because the link at the foot of the page leads to #H1.
  return [
    [
      'Tóm tắt',
      `<p>${article.summary} [${link(`/contents/${slug}/abstract/${range}`, range)}]</p>`,
    ],
    ['Chẩn đoán', bullets(article.diagnosis)],
    [table.title, tableOf(table.rows)],
    ['Điều trị', bullets(article.treatment.map(graded(slug))) + graphicsLink(article)],
    ['Theo dõi', bullets(article.followUp)],
  ];
};

/**
 * The five parts get the ids H1 to H5. The heading for related topics stands outside that
 * numbering and has no id.
 */
export const topicPage = (article: Article) => `
<div id="topicTitle">${article.title}</div>
<div class="authorSectionElem">${article.english}<br>
Nội dung mẫu để chạy thử, không thay cho hướng dẫn điều trị.
${link(`/contents/${article.slug}/contributors`, 'Nhóm biên soạn')}</div>
${sectionsOf(article)
  .map(([heading, html], index) => `<div class="h1" id="H${index + 1}">${heading}</div>${html}`)
  .join('\n')}
<div class="h1">Xem thêm</div>
${bullets(article.related.map(topicLink))}
<p>${link('#H1', 'Về phần tóm tắt')}</p>`;

export const gradePage = (id: string) => {
  const [recommendation, evidence] = grades[id] ?? [];
  // The digit alone picks the sentence on benefit and risk: "1A" and "1B" share one, "2B" and "2C"
  // the other. The letter plays no part in that choice.
  return `<div class="ttl">Mức ${id}</div>
<div class="subtitle1_single">${recommendation}</div>
<div class="indent1">${
    id.startsWith('1')
      ? 'Lợi ích vượt rõ nguy cơ ở hầu hết người bệnh; có thể áp dụng rộng rãi.'
      : 'Lợi ích và nguy cơ gần cân bằng; quyết định tuỳ người bệnh và hoàn cảnh.'
  }</div>
<div class="subtitle2_single">${evidence}</div>
<div class="indent1">Thang gồm số (1 mạnh, 2 yếu) và chữ (A cao, B trung bình, C thấp).</div>`;
};

export const graphicPage = (id: string) => {
  const graphic = graphics[id];
  // An empty string marks an unknown figure; the spec relies on it being falsy to catch a broken
  // image link.
  if (!graphic) return '';
  // Bars are shown as an image addressed by id, in the 640 × 400 that diagramOf draws. A table
  // goes straight into the page as HTML.
  const content =
    'bars' in graphic
      ? `<img src="/contents/images/${id}.png" alt="${graphic.title}" width="640" height="400">`
      : tableOf(graphic.rows);
  return `<div class="figure"><div class="ttl">${graphic.title}</div>${content}
<div class="graphic_lgnd">${graphic.legend}</div>
<div class="graphic_reference">Vẽ cho máy chủ chạy thử ZEVA; số liệu minh hoạ.</div>
<div id="graphicVersion">Hình ${id}, phiên bản 1.0</div></div>`;
};
