/*
 * Takes uploads into the file store and hands them back, either as a description or as content.
 * Uploads answer with the id under which the store saved each file, and the other two routes look
 * files up by that id.
 */
import { extname } from 'node:path';
import { Answer, bare } from '../../framework/answers';
import { defineEndpoints, type UploadBody } from '../../framework/feature';

export const fileEndpoints = defineEndpoints(({ json, upload, get, files }) => {
  const saveAll = (body: UploadBody) => body.files.map((file) => ({ id: files.save(file), name: file.name }));
  // The upload demo screen starts with this file.
  files.alias('sample-photo', files.picture('truck', '示例照片'));

  // The single routes share the batch path and answer with its first entry only.
  upload('/api/fileSystem/upload/single', (body) => saveAll(body)[0]);
  upload('/api/fileSystem/upload/fileText/single', (body) => saveAll(body)[0]);
  upload('/api/fileSystem/upload/batch', saveAll);

  // An unknown id becomes an empty array and vanishes in `flatMap`, so the answer can be shorter
  // than the request. The suffix has no dot: 'a.jpg' gives 'jpg'.
  json<string[]>('/api/fileSystem/getFileListByFileIds', (ids) =>
    ids
      .flatMap((id) => files.get(id) ?? [])
      .map(({ id, name, type, duration }) => ({
        id,
        fileName: name,
        suffix: extname(name).slice(1),
        contentType: type,
        duration,
      })),
  );

  get('/api/fileSystem/view/*', (_, { path }) => {
    // The id is whatever follows the last slash of the path.
    const file = files.get(path.slice(path.lastIndexOf('/') + 1));
    if (!file) return bare({ message: '文件不存在' }, 404);
    // An uploaded page or drawing must not run as the app's own origin.
    return new Answer(file.read(), 200, { 'content-type': file.type, 'content-security-policy': 'sandbox' });
  });
});
