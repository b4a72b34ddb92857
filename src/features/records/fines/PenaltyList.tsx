/*
 * Shows the paged fines of one kind and hosts the appeal dialog for them. Fetches go through the
 * model's effect for that kind, which writes rows and total back to the model; this component
 * reads them there and maps them to cards. Selecting the tab triggers a refresh through the list's
 * ref, and so can the dialog by way of `reloadFines`.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { usePermission } from '@/components/hooks/usePermission';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { AppealDialog } from './AppealDialog';
import { fineKinds } from './fineKinds';
import { penalty } from './model';
import { PenaltyCard } from './PenaltyCard';
import { awaitsAppeal } from './rules';
import type { FineCard, FineKindName } from './types';

interface Props {
  kind: FineKindName;
  /** The list reloads each time its tab is selected. */
  selected: boolean;
  /** The server takes appeals of this kind at present. */
  canAppeal: boolean;
}

export function PenaltyList({ kind, selected, canAppeal }: Props) {
  const { toCard, appealPermission } = fineKinds[kind];
  const navigation = useAppNavigation();
  const { checkAuth, userData } = usePermission();
  // The keys are built from the kind: "hourlyFine" reads `hourlyFineList` and `hourlyFineTotal`,
  // the same names the model's effect writes. Renaming one side breaks the other.
  const { fines, total } = useModel(penalty, (state) => ({
    fines: state[`${kind}List`],
    total: state[`${kind}Total`],
  }));
  // The login name is a dependency because the price on a card is the viewer's own share, which
  // changes with the user.
  const cards = useMemo(
    () => fines.map((fine) => toCard(fine, userData.loginName)),
    [fines, toCard, userData.loginName],
  );
  const list = useRef<TulvFlatListHandle<FineCard>>(null);
  // The card being appealed, or undefined while no dialog is open. It keeps the chosen card
  // itself, not an index, so a reload of the list cannot move the dialog to another fine.
  const [appealed, setAppealed] = useState<FineCard>();
  // Covers what holds for the whole list, the server's switch and the user's permission;
  // `awaitsAppeal` then judges each card.
  const mayAppeal = canAppeal && checkAuth(appealPermission);

  // Runs on mount for the tab selected first and again whenever `selected` turns true. Turning
  // false does nothing, so the rows loaded earlier stay.
  useEffect(() => {
    if (selected) void list.current?.executeRefreshAction();
  }, [selected]);

  return (
    <>
      <TulvFlatList
        ref={list}
        mountLimitFetch={false}
        dataSource={cards}
        total={total}
        onFetch={penalty[kind]}
        keyExtractor={({ id }) => `List${id}`}
        renderItem={({ item }) => (
          <PenaltyCard
            card={item}
            onAppeal={mayAppeal && awaitsAppeal(item) ? () => setAppealed(item) : undefined}
            onOpen={() => navigation.push('PenaltyDetail', { id: item.id, title: item.type, kind })}
          />
        )}
      />
      {appealed ? (
        <AppealDialog
          kind={kind}
          fine={appealed}
          closeAppeal={() => setAppealed(undefined)}
          reloadFines={() => list.current?.executeRefreshAction()}
        />
      ) : null}
    </>
  );
}
