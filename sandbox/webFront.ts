import { asPage, open, type Requests } from './router.ts';

const page = `<!doctype html>
<html lang="vi">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>ZEVA</title>
<style>body{font:16px/1.6 system-ui;margin:24px auto;max-width:640px;padding:0 16px}h1{color:#20409b;font-size:22px}</style>
<section id="/dieu-khoan"><h1>Điều khoản dịch vụ</h1>
<p>Máy chủ này chỉ dùng để chạy thử ứng dụng. Dữ liệu mẫu được xoá khi máy chủ dừng.</p></section>
<section id="/chinh-sach"><h1>Chính sách quyền riêng tư</h1>
<p>Không có dữ liệu nào rời khỏi máy tính này.</p></section>
</html>`;

/** The platform's public pages that the app links to. */
export const webFrontRequests: Requests = {
  'GET web': open(() => asPage(page)),
};
