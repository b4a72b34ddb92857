/*
 * Sends assets through normalizing and then validating, and expects the first reason that applies,
 * or undefined. Limits are inclusive: exactly 50 MB and 60 seconds pass, while one more byte or
 * second fails. A limit of zero switches that check off.
 */
import { normalizeAsset, validateVideo } from './videoAsset';

const RULES = { maxSize: 50, durationLimit: 60, supportedExtensions: ['mp4', 'm4v', '3gp'] };
const uri = 'content://media/7';

test.each([
  [{}, {}, '未读取到视频文件'],
  [{ uri, type: 'video/quicktime' }, {}, '当前仅支持 .mp4 / .m4v / .3gp 视频上传，.mov 已被系统禁止'],
  [{ uri, type: 'video/quicktime' }, { supportedExtensions: [] }, undefined],
  [{ uri, fileSize: 50 * 1024 * 1024, duration: 60 }, {}, undefined],
  [{ uri, fileSize: 50 * 1024 * 1024 + 1 }, {}, '上传视频不能超过50MB'],
  [{ uri, duration: 61 }, {}, '视频时长不能超过60秒'],
  [{ uri, fileSize: 1e9, duration: 61 }, { maxSize: 0, durationLimit: 0 }, undefined],
])('%j under %j: %s', async (asset, rules, reason) => {
  expect(validateVideo(await normalizeAsset(asset), { ...RULES, ...rules })).toBe(reason);
});
