/*
 * Links the price-related rows of the form to the shared cost model. Typing a figure works out its
 * counterpart locally, whereas choosing a site asks the model for a price, and the rows follow
 * once a new report object comes in. All changes to the three figures go through write, so
 * clearing and validating work the same way for each of them.
 */
import { useEffect, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useEvent } from '@/core/hooks/useEvent';
import { useModel } from '@/core/store/hooks';
import type { OptionValue } from '@/forms/widgets/options';
import type { LabelledValue } from '@/forms/widgets/search/SearchBar';
import { figureText, itemChoice, siteChoice } from '../report/fields';
import { costApply } from '../report/model';
import { FUEL_ITEM, LNG } from '../report/rules';
import type { CostReportForm } from '../report/types';
import { amountOf, derivedFigure } from './rules';
import type { FuelFigures, FuelValues } from './types';

/** Keeps site, grade, unit price, quantity and amount in step. No other row is touched. */
export function usePricing({ getValues, setValue }: UseFormReturn<FuelValues>, report: CostReportForm) {
  const choices = useModel(costApply, ({ oilPriceVos, disabledOil, disabledOldPrice }) => ({
    oilPriceVos,
    disabledOil,
    disabledOldPrice,
  }));

  // An absent figure leaves its row alone, while an empty text clears it. Clearing skips
  // validation, so the user sees no error for a row that code has emptied.
  function write(figures: FuelFigures) {
    for (const name of ['unitPrice', 'number', 'cost'] as const) {
      const text = figures[name];
      if (text !== undefined) setValue(name, text, { shouldValidate: text !== '' });
    }
  }
  // The amount follows the new price when a quantity is present; otherwise the old amount stays.
  const writePrice = (unitPrice: string) =>
    write({ unitPrice, ...amountOf({ unitPrice, number: getValues('number') }) });

  const showPrices = useEvent((prices: CostReportForm) => {
    setValue('carCostApplyConfigName', itemChoice(prices));
    if (prices.carCostApplyConfigName === FUEL_ITEM) {
      // The stored grade may be an empty text, which has no value to read. The select row holds a
      // list, hence the array of one.
      const grade = (prices.dieselOilType || undefined)?.value;
      setValue('fuelLocation', siteChoice(prices));
      setValue('dieselOilType', grade ? [grade] : '');
    }
    writePrice(figureText(prices.unitPrice));
  });
  // The report that the form opened with is in the rows already, and a stored amount is not worked out anew.
  const opened = useRef(report);
  // The comparison is by object identity, and opened keeps the first report for good. Any other
  // object is written to the rows, even if its contents are equal.
  useEffect(() => {
    if (report !== opened.current) showPrices(report);
  }, [report, showPrices]);

  return {
    ...choices,

    onSite({ key, label }: LabelledValue<string>) {
      const unpriced = { locationCode: key, locationName: label, dieselOilType: {}, unitPrice: '' };
      // The old grade and price are blanked before the request, so that they do not stand beside
      // the new site.
      costApply.update({ queryInfo: { ...report, ...unpriced } });
      void costApply.selectUnitPrice({ label, value: key });
    },

    onGrade([value]: OptionValue[]) {
      const grade = choices.oilPriceVos.find((option) => option.value === value);
      const isGas = grade?.label === LNG;
      costApply.update({ disabledOldPrice: !isGas });
      // Gas has no listed price to apply: price and amount are emptied, the quantity stays, and
      // the flag set above is false. For another grade with a price, that price is written and the
      // amount recalculated.
      if (isGas) write({ unitPrice: '', cost: '' });
      else if (grade?.price) writePrice(String(grade.price));
    },

    // derivedFigure returns only the counterpart, so the row in which the user is typing is not
    // rewritten under the cursor.
    onFigure: (typed: keyof FuelFigures) => write(derivedFigure(typed, getValues())),
  };
}
