import { defineModel } from '@/core/store/defineModel';
import { training } from '../course/model';
import type { CourseId } from '../course/types';
import { BLANK_SHEET } from '../exam/rules';

/** The attempt at an online course's assessment. */
export const assessment = defineModel('assessment', {
  state: {
    ...BLANK_SHEET,
    /** Set by an accepted submission; the course screen takes it back when it reloads its course. */
    assessmented: false,
  },
  effects: ({ update }) => ({
    initPage: async () => update(BLANK_SHEET),

    async finish(courseId: CourseId | undefined) {
      // A late answer says nothing of the course that has been opened since.
      if (String(training.getState().curseInfo.courseId) === String(courseId)) update({ assessmented: true });
    },
  }),
});
