import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { ScreenRoot } from '@/components/ScreenRoot';
import { size } from '@/components/theme';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { basicData } from '@/core/models/basicData';
import type { ScreenProps } from '@/core/navigation/types';
import { HARMLESS_TWICE, itsFiles } from '@/core/send/marks';
import { useModel } from '@/core/store/hooks';
import { ReportForm } from '../ReportForm';
import { fetchCharacterReportList, insertCharacterReport, updateCharacterReport } from './api';
import { formItems } from './formItems';
import { tipOff } from './model';
import { tipOffBody } from './rules';
import type { TipOffValues } from './types';

const NEW_ROWS = formItems();
const LATEST = { page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData: {} };

export default function TipOffScreen({ navigation }: ScreenProps<'TipOff'>) {
  const isEdit = useModel(tipOff, (state) => state.isEdit);
  const hasNewMessage = useModel(tipOff, (state) => state.hasNewMessage);
  // Settled on opening: a new tip-off stays one while the history lies over it.
  const [editsStored] = useState(isEdit);

  useEffect(() => {
    if (!editsStored) void tipOff.changeCharacterReport();
  }, [editsStored]);

  // A history that was left before it had drawn has not cleared the flag, and the next form would open as an edit.
  useOnFocus(() => {
    if (!editsStored) tipOff.resetState('isEdit');
  });

  function openHistory() {
    tipOff.update({ isEdit: true });
    navigation.push('TipOffHistory');
  }

  return (
    <ScreenRoot
      title="问题反馈"
      headerRight={
        isEdit ? null : <HeaderLink label="历史" style={styles.history} hasNews={hasNewMessage} onPress={openHistory} />
      }
    >
      {editsStored ? (
        <StoredTipOffForm />
      ) : (
        <ReportForm
          data={NEW_ROWS}
          toBody={tipOffBody}
          send={insertCharacterReport}
          sending={{
            mark: itsFiles(() => fetchCharacterReportList(LATEST)),
            // He may have been to the history by himself.
            onDone: (_data, _body, isLate) => isLate || openHistory(),
          }}
        />
      )}
    </ScreenRoot>
  );
}

/** Starts afresh whenever the stored tip-off or its file's name changes. */
function StoredTipOffForm() {
  const detail = useModel(tipOff, (state) => state.detail);
  const fileName = useModel(basicData, (state) => state.fileList[0]?.name);
  return (
    <ReportForm
      key={JSON.stringify([detail, fileName])}
      data={formItems(detail, fileName)}
      toBody={(values: TipOffValues) => ({ ...tipOffBody(values), reportId: detail.reportId })}
      send={updateCharacterReport}
      sending={{ reread: tipOff.fetchCharacterReportDetailById, mark: HARMLESS_TWICE }}
    />
  );
}

const styles = StyleSheet.create({ history: { fontSize: size.main } });
