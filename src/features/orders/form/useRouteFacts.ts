import { useEffect, useState } from 'react';
import * as planning from '@/core/api/orderPlanning';
import { isSuccess } from '@/core/http/envelope';
import { useStableByText } from '@/forms/schema/state/useStableByText';
import { addressChainOf, getDistanceAddressList, provincesOf } from '../rules/addressTexts';
import type { Mode } from '../rules/modes';
import { type OrderKind, runsOf } from '../rules/orderKinds';
import type { FactsByRoute } from '../rules/routeFigures';
import type { OrderValues } from '../rules/values';

interface LookUp<Question, Value> {
  /** Gives undefined when it fails. */
  ask(question: Question): Promise<Value | undefined>;
  endsAtFailure?: boolean;
}

const DISTANCE = {
  async ask(legs: planning.RouteLeg[]) {
    const answer = await planning.selectDistanceAddressList(legs);
    const metres = Number.parseFloat(answer?.message ?? '');
    return isSuccess(answer) && Number.isFinite(metres) ? metres : undefined;
  },
};

const FEATURE = {
  async ask(provinces: planning.ProvincePair) {
    const answer = await planning.selectScheduleFeature(provinces);
    return isSuccess(answer) ? (answer.data ?? null) : undefined;
  },
  endsAtFailure: true,
};

/**
 * Asks the questions one after another whenever one of them changes. Answers are filed under their question, so a
 * route that has changed has none until its own arrives, and a leg that moves up keeps the one it had.
 */
function useAnswers<Question, Value>(lookUp: LookUp<Question, Value>, questions: Question[]) {
  const asked = useStableByText(questions);
  const [answers, setAnswers] = useState<Partial<Record<string, Value>>>({});

  useEffect(() => {
    let isCurrent = true;
    async function askAll() {
      for (const question of asked) {
        const value = await lookUp.ask(question);
        if (!isCurrent) return;
        setAnswers((held) => ({ ...held, [JSON.stringify(question)]: value }));
        if (value === undefined && lookUp.endsAtFailure) return;
      }
    }
    void askAll();
    return () => {
      isCurrent = false;
    };
  }, [lookUp, asked]);

  return (question: Question) => answers[JSON.stringify(question)];
}

/** The distance and the feature of each route of the form, and the same as the schema's expressions read them. */
export function useRouteFacts(kind: OrderKind, mode: Mode, values: OrderValues) {
  const runs = runsOf(kind, values).filter(({ isLeg }) => !isLeg || mode !== 'view');
  const routes = (mode === 'driverChange' ? [] : kind.routeKeys).map((key, index) => {
    const run = runs[index]?.values ?? {};
    const chain = addressChainOf(run, index > 0 && kind.legShape === 'array');
    return { key, legs: getDistanceAddressList(chain), provinces: provincesOf(run) };
  });

  const featureOf = useAnswers(
    FEATURE,
    routes.map(({ provinces }) => provinces).filter((pair) => pair.sourceProvince && pair.destProvince),
  );
  const distanceOf = useAnswers(
    DISTANCE,
    routes.map(({ legs }) => legs),
  );

  const byKey = <Value>(read: (route: (typeof routes)[number]) => Value) =>
    Object.fromEntries(routes.map((route) => [route.key, read(route)]));
  const facts: FactsByRoute = byKey(({ legs, provinces }) => ({
    distance: distanceOf(legs),
    scheduleFeature: featureOf(provinces),
  }));
  const extendParseData = {
    scheduleFeature: byKey(({ provinces }) => featureOf(provinces)),
    scheduleFeatureMap: byKey(({ provinces }) => provinces),
  };
  return { facts, extendParseData };
}
