/*
 * Fills in an already open fraud report and waits for its upload to succeed, leaving the sending
 * to the caller.
 */
import type { Phone } from '../support/Phone';

export async function describeFraud(phone: Phone, reportName: string) {
  await phone.fill('举报主题', '装卸费');
  await phone.tap(phone.page.getByRole('radio', { name: '违规收费' }));
  await phone.fill('请输入被举报人姓名', reportName);
  await phone.fill('简要描述你要举报的内容', '每车加收50元');
  await phone.pick('选择文件');
  await phone.expectText('上传成功');
}
