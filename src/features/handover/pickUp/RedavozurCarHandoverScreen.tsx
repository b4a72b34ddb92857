import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { HandoverEditor } from '../editor/HandoverEditor';
import { useOpening } from '../editor/useOpening';
import { PICK_UP } from '../editor/variants';
import { carHandover } from '../model';
import { RecordsLink } from '../RecordsLink';
import { Spinner } from '../Spinner';
import { openPickUp } from './openPickUp';

export default function RedavozurCarHandoverScreen({ route }: ScreenProps<'RedavozurCarHandover'>) {
  const { handoverType } = route.params;
  const isOpening = useOpening(() => openPickUp(handoverType));
  const record = useModel(carHandover, (state) => state.redavozurData);

  return (
    <ScreenRoot title="常山提车交接" headerRight={<RecordsLink />}>
      {isOpening ? <Spinner /> : null}
      {record && !isOpening ? (
        <HandoverEditor record={record} model={carHandover} variant={PICK_UP} handoverType={handoverType} />
      ) : null}
    </ScreenRoot>
  );
}
