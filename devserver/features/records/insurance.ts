/*
 * Builds a compulsory and a commercial policy for each tractor and returns those of the vehicle
 * asked for.
 */
import type { Policy } from '@/features/records/insurance/types';
import { tractors } from '../../fleet/vehicles';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';

const product = defineEnum(95100, { COMPULSORY: '交强险', COMMERCIAL: '商业险' });

/**
 * carId is added to each policy because the endpoint filters on it. The expiry field and the date
 * printed in the PDF use the same eight-month offset and must be changed together.
 */
export const insuranceState = defineState(({ clock, files }) => ({
  policies: tractors.flatMap(({ id: carId }) =>
    [product.COMPULSORY, product.COMMERCIAL].map((type): Policy & { carId: string } => ({
      carId,
      insuranceProductType: type,
      expireTime: clock.date(8, 'month'),
      insuranceCompany: '安途财产保险上海分公司',
      insurancePolicyFiles: files.pdf(`${type.value}保险单`, [
        [`号牌号码：${carId}`, `保险期间至${clock.date(8, 'month')}止`],
      ]),
    })),
  ),
}));

/**
 * A carId that matches no policy gives an empty list, not a refusal.
 */
export const insuranceEndpoints = defineEndpoints(({ form, use }) => {
  form('/api/policy/selectPage', ({ carId }) =>
    use(insuranceState).policies.filter((policy) => policy.carId === carId),
  );
});
