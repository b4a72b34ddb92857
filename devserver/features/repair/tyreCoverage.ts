import { refuse } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';

export const tyreCoverageEndpoints = defineEndpoints(({ form }) => {
  // The contracted fleet's vehicles, all registered in Anhui, have a tyre service of their own.
  form('/api/tyreReport/checkWhetherCanOrder', ({ brokenCarId }) => {
    if (brokenCarId?.startsWith('皖')) refuse('该车辆未签约轮胎服务');
  });
});
