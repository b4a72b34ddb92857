/*
 * Describes the kinds of cost a driver can claim and answers the claim form's lookups. `costItem`
 * expands a short row into the full configuration: which fields are needed, the unit, and the
 * rules for each photo. Items without a unit need no quantity. The endpoints then pick from that
 * list by name or return it whole.
 */
import { whether, yesNo } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { like } from '../../framework/rows';

/** A photo is required unless its name ends in "?". */
const costItem = (id: number, costItemName: string, photos: string[], unit?: string) => ({
  id,
  costItemName,
  needHappenTime: whether.WHETHER_YES,
  needHappenPlace: whether.WHETHER_YES,
  needCostValue: whether.WHETHER_YES,
  numberInfo: { unit, needNumber: yesNo(unit !== undefined).key },
  unitPriceInfo: { unit: unit && `元/${unit}` },
  annexConfigList: photos.map((name) => ({
    annexName: name.replace('?', ''),
    needUpload: yesNo(!name.endsWith('?')).key,
    needWatermark: yesNo(name !== '违法详情').key,
  })),
});

/**
 * The first four are optional by their question mark. `违法详情` has none, so it must be uploaded, and
 * it is also the one name that `costItem` exempts from the watermark. The over-limit fine adds
 * three optional photos, eight in all.
 */
const FINE_PHOTOS = ['处罚决定书?', '缴费凭证?', '驾驶证?', '行驶证?', '违法详情'];

export const costItems = defineState(({ files }) => {
  // Runs while the state is being built and ties the drawn example to a fixed name.
  files.alias('violation-example', files.picture('certificate', '违法详情'));
  return {
    items: [
      costItem(1, '加油费', ['加油机照片?', '加油小票', '仪表盘照片?'], '升'),
      costItem(2, '路桥费', ['通行费发票']),
      costItem(3, '停车费', ['停车费发票']),
      costItem(4, '罚款', ['处罚决定书']),
      costItem(5, '三超罚款', [...FINE_PHOTOS, '过磅单?', '车头照片?', '车尾照片?']),
      costItem(6, '违章罚款', FINE_PHOTOS),
      costItem(7, '维修费', ['维修发票', '维修部位照片?']),
      costItem(8, '保养费', ['保养发票', '仪表盘照片?']),
      costItem(9, '年审费', ['年审发票']),
      costItem(10, '轮胎费', ['轮胎发票', '旧胎照片?']),
      costItem(11, '尿素', ['购买小票']),
    ],
  };
});

const CHECKPOINTS = ['安亭检查站', '枫泾检查站', '花桥检查站'];
const BRIGADES = ['青浦交警支队一大队', '嘉定交警支队高速大队'];

export const costItemEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const state = use(costItems);
  const config = '/api/basicDataPub/CarCostApplyConfig';

  // Compares the whole name: `罚款` finds item 4 but not `三超罚款` or `违章罚款`.
  form(`${config}/selectEffectByName`, ({ costItemName }) =>
    state.items.filter((item) => item.costItemName === costItemName),
  );
  form(`${config}/selectEffectCostNameList`, ({ costItemName }) => like(state.items, costItemName, 'costItemName'));
  form(`${config}/selectAuditedCostItemList`, () => state.items);
  // Any type other than the checkpoint one gets the brigades. Without `puishName` the full list
  // comes back; `青浦` leaves only the first brigade.
  json<{ configType: string; puishName?: string }>('/api/basicDataPub/carCostApply/selectPunishChoice', (body) =>
    (body.configType === 'COST_APPLY_PUNISH_CHECKPOINT_CONFIG' ? CHECKPOINTS : BRIGADES).filter((name) =>
      name.includes(body.puishName ?? ''),
    ),
  );
  none('/api/basicDataPub/standardOilPriceConfig/selectMaxMinNdrcOliPrice', () => ({ min: 5.5, max: 9.5 }));
});
