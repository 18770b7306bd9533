/*
 * Answers the requests about documents of circles and conference rooms: listing, recording an
 * uploaded file or a link, making and renaming folders, deleting. A file first goes through
 * `bucketRequests` into the store, and a second request then makes it a row in `files`. Handlers
 * check the caller's right in the circle before they change a table, and refuse by throwing.
 * Loading the module also fills the tables with samples and puts the guard before the stored
 * files.
 */
import { circleFor, rightsIn } from '../circles/rights.ts';
import { now } from '../clock.ts';
import { type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { guardFolder, hasFile } from '../storage.ts';
import { bucketRequests, FOLDER } from './bucket.ts';
import {
  entriesOf,
  files,
  folders,
  removeDocument,
  rename,
  rightToAdd,
  viewOfFile,
  viewOfFolder,
} from './documents.ts';
import './samples.ts';

const refuse = (status: number, message: string) => refusal(status, { message });

const WEB_ADDRESS = /^https?:\/\/[^\s/.]+\.\S+$/i;

/**
 * The right is checked first, so a stranger learns nothing about folders. A folder of another
 * circle is refused like one that does not exist.
 */
const placeFor = (call: Call, id: string | number | undefined, folder: unknown) => {
  const circle = circleFor(call, id, rightToAdd(id));
  // Missing, null or unreadable means the top, for which there is no folder to look up.
  const folder_id = Number(folder) || 0;
  if (folder_id && folders.byId(folder_id)?.circle_id !== circle.id)
    throw refuse(422, 'Thư mục không còn tồn tại.');
  return { circle_id: circle.id, folder_id };
};

/**
 * Trims before it checks, so a name of spaces is refused like an empty one.
 */
const nameOf = ({ body }: Call) => {
  const name = String(body.name ?? '').trim();
  if (!name) throw refuse(422, 'Vui lòng nhập tên.');
  return name;
};

/** Only for the one who added it, and for the owner of its circle */
const mayChange = ({ account }: Call, circle: number, author: number) => {
  if (author !== account.id && !rightsIn(circle, account.id).isOwner)
    throw refuse(403, 'Bạn không có quyền thay đổi tài liệu này.');
};

const contentOf = ({ body }: Call, circle: number) => {
  // Whatever is not 2 is taken for a file and recorded as type 1.
  if (Number(body.type) === 2) {
    const url = String(body.url ?? '').trim();
    if (!WEB_ADDRESS.test(url)) throw refuse(422, 'Link phải bắt đầu bằng http:// hoặc https://.');
    return { type: 2, url, name: String(body.name ?? '') } as const;
  }
  const file_name = String(body.file_name ?? '');
  // The slash after the number matters: without it, circle 85 could claim the files of 8501.
  if (!file_name.startsWith(`${FOLDER}/${circle}/`) || !hasFile(file_name))
    throw refuse(422, 'Không tìm thấy tệp đã tải lên.');
  // Who deleted a record of his own of it would take a colleague's document away.
  if (files.rows.some((file) => file.file_name === file_name))
    throw refuse(422, 'Tệp này đã có trong tài liệu của Circle.');
  return { type: 1, file_name, name: String(body.name ?? '') } as const;
};

guardFolder(FOLDER, (call, path) => {
  // From `resources/circles/8501/1700000000_x` this cuts 18 characters and takes `8501`.
  circleFor(call, path.slice(FOLDER.length + 1).split('/')[0], 'isMember');
});

export const circleDocumentRequests: Requests = {
  ...bucketRequests,
  'GET api/go/core/circle/:id/attachment': (call) => {
    const { query, params } = call;
    const { id } = circleFor(call, params.id, 'isMember');
    const folder_id = Number(query.get('folderId')) || 0;
    const entries = entriesOf({ circle_id: id, folder_id }, query.get('keyword'));
    const { data, ...meta } = paginator(entries, query, 10);
    return { data, meta };
  },
  'POST api/doctor/circle-attachment/create/single': (call) => {
    const place = placeFor(call, call.body.circle_id, call.body.folder_id);
    const content = contentOf(call, place.circle_id);
    const made = { uploaded_by: call.account.id, updatedAt: now() };
    return envelope(viewOfFile(files.add({ ...place, ...content, ...made })));
  },
  'POST api/doctor/circle-attachment/:id/folder/create': (call) => {
    const place = placeFor(call, call.params.id, call.body.parent_id);
    const made = { created_by: call.account.id, updatedAt: now() };
    return envelope(viewOfFolder(folders.add({ ...place, name: nameOf(call), ...made })));
  },
  'POST api/doctor/circle-attachment/:id/folder/:folder/update': (call) => {
    const { id } = circleFor(call, call.params.id, 'isMember');
    const folder = folders.byId(call.params.folder);
    // An unknown folder gives undefined, which differs from any id, so it gets the same answer as
    // one in another circle.
    if (folder?.circle_id !== id) throw refuse(404, 'Thư mục không còn tồn tại.');
    // Asks for the maker, not for whoever named it last: renaming a folder hands over no rights.
    mayChange(call, id, folder.created_by);
    return envelope(viewOfFolder(rename(folder, nameOf(call), call.account.id)));
  },
  'POST api/doctor/circle-attachment/:id/delete': (call) => {
    const file = files.byId(call.params.id);
    if (!file) throw refuse(404, 'Tài liệu không còn tồn tại.');
    // The request names only the file, so the circle comes from its row. Whoever has left that
    // circle can no longer delete even his own documents.
    circleFor(call, file.circle_id, 'isMember');
    mayChange(call, file.circle_id, file.uploaded_by);
    removeDocument(file);
    return envelope(viewOfFile(file));
  },
};
