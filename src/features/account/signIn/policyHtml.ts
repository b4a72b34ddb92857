// The wording is the operator's: have it reviewed, and name the company and its contacts, before a release.

/** The first row is the heading. */
type Table = readonly (readonly string[])[];

/**
 * Rows have to keep the same number of cells as the heading, here six, because tableHtml neither
 * fills nor checks them.
 */
const COLLECTED: Table = [
  ['类别', '信息类型', '是否收集', '是否必要', '具体字段', '收集方式'],
  ['基本信息', '账号与身份', '是', '是', '姓名、工号、手机号、驾驶证、从业资格证', '您填写或车队录入'],
  ['位置信息', '行踪轨迹', '是', '是', '经纬度、地址、导航路线', '打卡、导航和上报时采集'],
  ['影像资料', '照片、视频与签名', '是', '是', '现场照片、票据、手写签名', '您主动拍摄或选择'],
  ['财产信息', '工资卡', '是', '否', '开户行、银行卡号', '您填写'],
  ['设备信息', '设备标识', '是', '是', '设备编号、型号、系统版本、MAC 地址', '登录时采集'],
];

const PROCESSING: Table = [
  ['处理目的', '合法性基础', '信息类型', '敏感字段'],
  ['登录与账号安全', '履行合同所必需', '账号、设备信息', '密码'],
  ['运输任务与考勤', '人力资源管理所必需', '位置信息、影像资料', '行踪轨迹'],
  ['费用与工资结算', '履行合同所必需', '财产信息', '银行卡号'],
];

const PERMISSIONS: Table = [
  ['权限', '场景、目的与理由', '是否申请', '是否必要'],
  ['位置', '到站打卡、导航、为照片标注地点', '是', '是'],
  ['相机', '扫描二维码、识别车牌、拍摄现场', '是', '是'],
  ['存储与相册', '选择和保存照片、视频', '是', '否'],
  ['安装应用', '安装本应用的新版本', '是', '否'],
];

/**
 * The last cell of each row below the heading is an address, which cellHtml turns into a link.
 */
const KITS: Table = [
  ['名称', '提供方', '目的', '使用的数据', '隐私政策'],
  ['地图与导航', '高德软件有限公司', '定位、货车导航', '位置、设备信息', 'https://lbs.amap.com/pages/privacy/'],
  [
    '消息推送',
    '深圳市和讯华谷信息技术有限公司',
    '任务与通知提醒',
    '设备标识',
    'https://www.jiguang.cn/license/privacy',
  ],
  ['故障报告', 'Functional Software, Inc.', '排查应用故障', '设备信息、故障日志', 'https://sentry.io/privacy/'],
];

/**
 * Each entry is a title followed by its content in display order. Texts become numbered clauses
 * and tables go between them unnumbered, so adding a text or moving a section renumbers what
 * follows.
 */
const SECTIONS: readonly [title: string, ...content: (string | Table)[]][] = [
  [
    '我们处理个人信息的原则',
    '我们遵循合法、正当、必要和诚信的原则，只为运输作业和人员管理处理您的个人信息。',
    '请在使用前阅读本政策；您勾选同意后，我们才会为您登录。',
  ],
  [
    '我们收集哪些信息以及如何使用',
    '我们收集下列信息：',
    COLLECTED,
    '我们为下列目的处理这些信息：',
    PROCESSING,
    '本应用会申请下列设备权限，您可以随时在系统设置中关闭：',
    PERMISSIONS,
    '本应用可能包含下列第三方软件工具包：',
    KITS,
  ],
  [
    '我们如何保护您的信息',
    '我们通过加密传输和权限控制保护您的信息，只有因工作需要的人员才能查看。',
    '发生信息安全事件时，我们会依法及时告知您。',
  ],
  [
    '您的权利',
    '您可以查阅、复制、更正或要求删除您的个人信息，也可以撤回同意或申请注销账号。',
    '我们将在核实身份后十五个工作日内答复。',
  ],
  ['未成年人', '本应用只供成年从业人员使用，我们不收集未成年人的信息。'],
  ['逝者的个人信息', '用户去世后，其近亲属可以依法查阅、复制、更正或删除其相关信息，用户生前另有安排的除外。'],
  ['个人信息的跨境传输', '确需向境外提供个人信息时，我们会依法评估并另行征得您的同意。'],
  ['政策更新与适用法律', '本政策有重大变更时，我们会在应用内通知您。', '本政策适用中华人民共和国法律。'],
  ['应用简介', '本应用供车队司机和服务商办理运输任务、考勤、费用、维保和培训等事务。'],
  ['如何联系我们', '对本政策有疑问或要行使您的权利，请联系您的车队长或公司客服。'],
];

/**
 * Only a cell that starts with the https scheme becomes a link. Texts go into the page unescaped,
 * so an ampersand or an angle bracket in the wording must be written as an HTML entity.
 */
const cellHtml = (text: string) => (text.startsWith('https://') ? `<a href="${text}">查看</a>` : text);

function tableHtml(table: Table) {
  const rows = table.map((cells, index) => {
    const tag = index === 0 ? 'th' : 'td';
    return `<tr>${cells.map((cell) => `<${tag}>${cellHtml(cell)}</${tag}>`).join('')}</tr>`;
  });
  return `<table>${rows.join('')}</table>`;
}

const body = SECTIONS.map(([title, ...content], index) => {
  // Starts again for each section and counts texts only: in the second section the four texts are
  // 2.1 to 2.4, and the table after each of them takes no number.
  let clause = 0;
  const blocks = content.map((block) =>
    typeof block === 'string' ? `<p>${index + 1}.${++clause} ${block}</p>` : tableHtml(block),
  );
  return `<h2>${index + 1}. ${title}</h2>${blocks.join('')}`;
});

/**
 * Built once when the module loads. The styles are inline and there is no script, so the page is
 * complete in this string and PolicyModal can pass it straight to its WebView.
 */
export const policyHtml = `<!DOCTYPE html>
<html lang="zh-CN">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no">
<style>
body { margin: 16px; font: 10.5pt sans-serif; color: #333; text-align: justify; }
h1 { font-size: 14pt; text-align: center; }
h2, p { font-size: 12pt; line-height: 125%; }
li::marker { content: counter(list-item, lower-latin) ") "; }
table { width: 100%; border-collapse: collapse; }
th, td { padding: 4px; border: 1px solid #d8d8d8; text-align: left; }
</style>
</head>
<body><h1>隐私政策</h1>${body.join('')}</body>
</html>`;
