/*
 * Looks up distance and schedule feature for each route of the order form. The values are split
 * into runs, and each run is turned into an address list and a pair of provinces, which serve as
 * the questions. The answers come back through the same questions and are arranged by route key
 * for the linked fields and the schema. The look-ups themselves are returned too, so that the form
 * can offer a reload or hold back the submit.
 */
import { useEffect, useEffectEvent } from 'react';
import * as planning from '@/core/api/orderPlanning';
import { type LookUp, useLookUps } from '@/core/hooks/useLookUp';
import { type Answer, isSuccess } from '@/core/http/envelope';
import { useStableByText } from '@/forms/schema/state/useStableByText';
import { addressChainOf, getDistanceAddressList, provincesOf } from '../rules/addressTexts';
import type { Mode } from '../rules/modes';
import { type OrderKind, runsOf, wantsLegs } from '../rules/orderKinds';
import type { FactsByRoute } from '../rules/routeFigures';
import type { OrderValues } from '../rules/values';

/** Asks, one after another, the questions that have no good answer yet, whenever one of them changes. */
function useAnswers<Question, Data>(endpoint: (question: Question) => Promise<Answer<Data>>, questions: Question[]) {
  const lookUpOf = useLookUps(endpoint);
  const asked = useStableByText(questions);
  // An effect event sees the latest `lookUpOf` without making it a dependency, so a new answer
  // does not start the round again.
  const openLookUps = useEffectEvent((all: Question[]) => all.map(lookUpOf).filter(({ answer }) => !isSuccess(answer)));

  useEffect(() => {
    let isCurrent = true;
    async function askAll(lookUps: LookUp[]) {
      // Each question waits for the one before. When the questions change, the request under way
      // is left to finish but the rest of the old round is skipped.
      for (const lookUp of lookUps) if (isCurrent) await lookUp.reload();
    }
    void askAll(openLookUps(asked));
    return () => {
      isCurrent = false;
    };
  }, [asked]);

  return lookUpOf;
}

function metresOf({ answer }: LookUp) {
  // The distance arrives as text in the answer's message. '12500' gives 12500; a missing or
  // non-numeric message gives NaN and so `undefined`.
  const metres = Number.parseFloat(answer?.message ?? '');
  return isSuccess(answer) && Number.isFinite(metres) ? metres : undefined;
}

const isBetweenProvinces = ({ sourceProvince, destProvince }: planning.ProvincePair) =>
  Boolean(sourceProvince && destProvince);

/** The distance and the feature of each route of the form, and the same as the schema's expressions read them. */
export function useRouteFacts(kind: OrderKind, mode: Mode, values: OrderValues) {
  // Legs are left out when viewing, so their routes have no addresses or provinces to ask about.
  const runs = runsOf(kind, values).filter(({ isLeg }) => !isLeg || mode !== 'view');
  // Changing drivers needs no route figures, so there are no routes and nothing is asked.
  // Elsewhere keys and runs are paired by position, and a key without a run gets empty values.
  const routes = (mode === 'driverChange' ? [] : kind.routeKeys).map((key, index) => {
    const run = runs[index]?.values ?? {};
    const chain = addressChainOf(run, index > 0 && kind.legShape === 'array');
    return { key, legs: getDistanceAddressList(chain), provinces: provincesOf(run) };
  });

  // A pair lacking either province is not asked about, and its feature stays `undefined`.
  const featureLookUp = useAnswers(
    planning.selectScheduleFeature,
    routes.map(({ provinces }) => provinces).filter(isBetweenProvinces),
  );
  const distanceLookUp = useAnswers(
    planning.selectDistanceAddressList,
    routes.map(({ legs }) => legs),
  );
  function featureOf(provinces: Required<planning.ProvincePair>) {
    const { answer, data } = featureLookUp(provinces);
    return isSuccess(answer) ? data : undefined;
  }

  const byKey = <Value>(read: (route: (typeof routes)[number]) => Value) =>
    Object.fromEntries(routes.map((route) => [route.key, read(route)]));
  const facts: FactsByRoute = byKey(({ legs, provinces }) => ({
    distance: metresOf(distanceLookUp(legs)),
    scheduleFeature: featureOf(provinces),
  }));
  const extendParseData = {
    scheduleFeature: byKey(({ provinces }) => featureOf(provinces)),
    scheduleFeatureMap: byKey(({ provinces }) => provinces),
  };
  // Only routes with both provinces count towards the submit. The first route needs nothing more;
  // the others count only while the order wants legs.
  const driven = routes.filter(
    ({ provinces }, index) => isBetweenProvinces(provinces) && (!index || wantsLegs(values)),
  );
  const distances = driven.map(({ legs }) => distanceLookUp(legs));
  const features = driven.map(({ provinces }) => featureLookUp(provinces));
  return { facts, extendParseData, distances, features };
}
