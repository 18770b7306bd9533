/*
 * Serves small HTML pages and a PDF that the app opens in a web view. The buttons do nothing by
 * themselves: each sends a message with a `key`, and some with an address or id, to whatever
 * embeds the page. `layout` supplies the `post` function that they call, so `button` works only
 * inside it.
 */
import { pdfOf } from '../papers/pdf.ts';
import { people } from '../patients/samples.ts';
import { addressOf, asPage, type Call, open, Reply, type Requests } from '../router.ts';
import { findSession } from '../sessions.ts';

const leaflet = pdfOf('# Hướng dẫn tái khám', 'Mang theo sổ khám bệnh và đơn thuốc gần nhất.');

/**
 * In the app's web view `post` reaches React Native; in a browser frame it reaches the parent
 * window. Both get the message as JSON text.
 */
const layout = (title: string, content: string) =>
  asPage(`<!doctype html><html lang="vi"><meta charset="utf-8">
  <meta name="viewport" content="width=device-width"><title>${title}</title>
  <style>
    body { font: 16px/1.5 system-ui; margin: 0; padding: 16px; color: #0c0c0d }
    h1 { color: #20419b; font-size: 20px }
    button, a { background: #e7eaf5; border: 0; border-radius: 10px; box-sizing: border-box;
      color: #20419b; display: block; font: inherit; margin: 8px 0; padding: 12px 16px;
      text-align: left; text-decoration: none; width: 100% }
  </style>
  <script>
    const post = (message) => {
      const data = JSON.stringify(message);
      if (window.ReactNativeWebView) ReactNativeWebView.postMessage(data);
      else parent.postMessage(data, '*');
    };
  </script>
  <h1>${title}</h1>${content}</html>`);

/**
 * JSON brings double quotes, hence the single ones around the attribute. A message must therefore
 * hold no single quote itself.
 */
const button = (text: string, message: object) =>
  `<button onclick='post(${JSON.stringify(message)})'>${text}</button>`;

const firstPage = ({ request, query }: Call) => {
  const path = addressOf(request, 'web/chat');
  // The page gets its token in the address, while `findSession` is given it in the form of an
  // Authorization header. Without a token it looks for "Bearer null".
  const isKnown = !!findSession(`Bearer ${query.get('token')}`, 'web/chat');
  // The link to the patient is relative and resolves next to this page, whereas the messages carry
  // full addresses because they are opened outside it.
  return layout(
    'ZEVA Chat',
    isKnown
      ? `<a href="patient.html">${people.hoa.name}</a>
        ${button('Mở trang ZEVA', { key: 'OPEN_LINK', url: addressOf(request, 'web') })}
        ${button('Hướng dẫn tái khám', { key: 'OPEN_PDF', url: `${path}/tai-kham.pdf` })}
        ${button('Đóng ZEVA Chat', { key: 'CLOSE_APP' })}`
      : '<p>Vui lòng đăng nhập lại.</p>',
  );
};

const patientPage = () =>
  layout(
    people.hoa.name,
    `<p>Chào bác sĩ, đường huyết sáng nay của tôi là 6,8 ạ.</p>
    ${button('Hồ sơ sức khỏe', { key: 'OPEN_HEALTH_RECORDS', person_id: people.hoa.id })}
    ${button('Mã QR của cuộc trò chuyện', { key: 'SHOW_QR', channelUrl: 'zeva_chat_hoa' })}
    ${button('Quay lại danh sách', { key: 'GO_BACK' })}`,
  );

/** Stands in for the hospitals' own pages, as far as they have to do with the app. */
export const webChatRequests: Requests = {
  'GET web/chat/redirect.html': open(firstPage),
  'GET web/chat/patient.html': open(patientPage),
  'GET web/chat/tai-kham.pdf': open(
    async () => new Reply(200, await leaflet(), { 'Content-Type': 'application/pdf' }),
  ),
};
