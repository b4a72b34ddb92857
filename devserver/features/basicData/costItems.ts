import { whether, yesNo } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { like } from '../../framework/rows';

const costItem = (id: number, costItemName: string, photos: string[], unit?: string) => ({
  id,
  costItemName,
  needHappenTime: whether.WHETHER_YES,
  needHappenPlace: whether.WHETHER_YES,
  needCostValue: whether.WHETHER_YES,
  numberInfo: { unit, needNumber: yesNo(unit !== undefined) },
  unitPriceInfo: { unit: unit && `元/${unit}` },
  annexConfigList: photos.map((annexName) => ({ annexName, needUpload: yesNo(true), needWatermark: yesNo(true) })),
});

export const costItems = defineState(() => ({
  items: [
    costItem(1, '加油费', ['加油小票', '仪表盘照片'], '升'),
    costItem(2, '路桥费', ['通行费发票']),
    costItem(3, '停车费', ['停车费发票']),
    costItem(4, '罚款', ['处罚决定书']),
  ],
  /** Refuellings that wait for the driver's confirmation. */
  confirmCount: 0,
}));

const CHECKPOINTS = ['安亭检查站', '枫泾检查站', '花桥检查站'];
const BRIGADES = ['青浦交警支队一大队', '嘉定交警支队高速大队'];

export const costItemEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const state = use(costItems);
  const config = '/api/basicDataPub/CarCostApplyConfig';

  form(`${config}/selectEffectByName`, ({ costItemName }) =>
    state.items.filter((item) => item.costItemName === costItemName),
  );
  form(`${config}/selectEffectCostNameList`, ({ costItemName }) => like(state.items, costItemName, 'costItemName'));
  form(`${config}/selectAuditedCostItemList`, () => state.items);
  json<{ configType: string; puishName?: string }>('/api/basicDataPub/carCostApply/selectPunishChoice', (body) =>
    (body.configType === 'COST_APPLY_PUNISH_CHECKPOINT_CONFIG' ? CHECKPOINTS : BRIGADES).filter((name) =>
      name.includes(body.puishName ?? ''),
    ),
  );
  none('/api/basicDataPub/standardOilPriceConfig/selectMaxMinNdrcOliPrice', () => ({ min: 5.5, max: 9.5 }));
  none('/api/App/selectDriverConfirmCount', () => state.confirmCount);
  none('/api/App/selectServiceOilPriceMessage', () => ({ carCostApplyConfigName: '加油费' }));
});
