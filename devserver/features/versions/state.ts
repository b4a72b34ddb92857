import { defineState } from '../../framework/feature';

export const versions = defineState(() => ({
  systemInfo: { startDisableTime: '', endDisableTime: '', textContent: '' },
  /** The hot update that phones should run; empty for none. */
  hotUpdateName: '',
  release: {
    versionNum: '1.0.0',
    changelog: '优化打卡体验，修复已知问题。',
    attachAddress: '/downloads/app.apk',
  },
}));
