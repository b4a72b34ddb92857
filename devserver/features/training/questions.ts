/*
 * Holds one set of questions in two shapes. The assessment shape has plain option texts and a list
 * of answer letters; the induction shape is derived from it, so an edit to a question reaches
 * both.
 */
import type { AssessmentQuestion } from '@/features/training/course/types';
import type { ExamQuestion } from '@/features/training/induction/types';

/**
 * Answer letters stand for option positions, A being the first, so reordering options means
 * changing the letters too. For the induction exam, options gain their letter (A. 正确), the answer
 * A, C is joined to AC, and each question scores 20, which makes 100 for these five. The letters
 * come from ABCD, so a question can have four options at most.
 */
export const assessmentQuestions = [
  {
    questionType: 'QUESTION_TRUE_FALSE',
    questionName: '连续驾驶4小时应停车休息不少于20分钟。',
    questionOptions: ['正确', '错误'],
    questionAnswer: ['A'],
    questionAnalysis: '连续驾驶超过4小时属于疲劳驾驶。',
  },
  {
    questionType: 'QUESTION_SINGLE_CHOICE',
    questionName: '高速公路上车辆故障，警告标志应放在来车方向多远处？',
    questionOptions: ['50米', '100米', '150米以外'],
    questionAnswer: ['C'],
    questionAnalysis: '车速越快，后车需要的反应距离越长。',
  },
  {
    questionType: 'QUESTION_MULTIPLE_CHOICE',
    questionName: '出车前必须检查哪些项目？',
    questionOptions: ['轮胎与制动', '车载音响', '牵引座锁止状态，以及挂车气管、电缆是否连接牢固', '座椅套'],
    questionAnswer: ['A', 'C'],
    questionAnalysis: '轮胎、制动和牵引连接直接关系行车安全。',
  },
  {
    questionType: 'QUESTION_TRUE_FALSE',
    questionName: '下长坡时可以空挡滑行以节省燃油。',
    questionOptions: ['正确', '错误'],
    questionAnswer: ['B'],
    questionAnalysis: '空挡滑行会失去发动机制动，制动器容易过热失效。',
  },
  {
    questionType: 'QUESTION_SINGLE_CHOICE',
    questionName: '雨天行车遇到积水路段应当怎样做？',
    questionOptions: ['加速冲过', '减速慢行', '紧急制动'],
    questionAnswer: ['B'],
    questionAnalysis: '高速通过积水容易发生水滑。',
  },
] satisfies AssessmentQuestion[];

/** The same questions as the induction service spells them. */
export const inductionQuestions = assessmentQuestions.map(
  (question): ExamQuestion => ({
    ...question,
    questionOptions: question.questionOptions.map((text, index) => ({ optionContent: `${'ABCD'[index]}. ${text}` })),
    questionAnswer: question.questionAnswer.join(''),
    questionScore: '20',
  }),
);
