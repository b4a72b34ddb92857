import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { globalModel } from '@/core/models/global';
import { useModel } from '@/core/store/hooks';
import { mineTask } from '@/features/tasks/model';
import { training } from '@/features/training/course/model';

/** Reloads what the task tab and the strips show, whenever "Home" gains focus or another tab is chosen. */
export function useHomeReloads(selectedTab: number) {
  const evaluationSaved = useModel(globalModel, (state) => state.refreshHomeEvaluateWindow);

  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: choosing another tab is what reloads
    useCallback(() => {
      void mineTask.selectOnWayOrder();
      void training.selectTrainingPlan();
      void training.selectNeedEvaluate();
    }, [selectedTab]),
  );

  useFocusEffect(
    useCallback(() => {
      if (!evaluationSaved) return;
      void training.selectNeedEvaluate();
      globalModel.update({ refreshHomeEvaluateWindow: false });
    }, [evaluationSaved]),
  );
}
