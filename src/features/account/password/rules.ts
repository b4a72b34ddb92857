/*
 * Holds the rules and texts of both password screens. For changing a password, PASSWORD_FIELDS
 * checks each field alone and passwordConflict then compares them. For resetting one, RESET_STEP
 * numbers the steps, and RESET_ACTIONS gives the button of each step but the last.
 */
import type { RegisterOptions } from 'react-hook-form';

export interface PasswordForm {
  passWord: string;
  newPassWord: string;
  confirmPassWord: string;
}

const LENGTH_MESSAGE = '密码长度8-20位!';

/**
 * Three lookaheads demand a digit, a letter and a special character; the final class forbids
 * anything else. "road2026!" passes, "road_2026!" fails on the underscore. Length is left to
 * minLength and maxLength.
 */
export const STRONG_PASSWORD = /^(?=.*\d)(?=.*[a-zA-Z])(?=.*[~!@#$%^&*])[\da-zA-Z~!@#$%^&*]+$/;

/**
 * The order here is the order on the screen, and each name must be a key of the form.
 */
export const PASSWORD_FIELDS: readonly {
  name: keyof PasswordForm;
  label: string;
  rules: RegisterOptions<PasswordForm>;
}[] = [
  { name: 'passWord', label: '旧密码', rules: { required: '请输入旧密码!' } },
  {
    name: 'newPassWord',
    label: '新密码',
    rules: {
      required: '请输入新密码!',
      minLength: { value: 8, message: LENGTH_MESSAGE },
      maxLength: { value: 20, message: LENGTH_MESSAGE },
      pattern: { value: STRONG_PASSWORD, message: '密码必须是字母、数字、特殊字符(~!@#$%^&*)组合!' },
    },
  },
  { name: 'confirmPassWord', label: '确认密码', rules: { required: '请输入确认密码!' } },
];

/** What speaks against a change whose three fields are each valid. */
export function passwordConflict({ passWord, newPassWord, confirmPassWord }: PasswordForm) {
  // Must be tested separately: "old" in all three fields would pass the confirmation check below.
  if (newPassWord === passWord) return '新密码不能和旧密码一致!';
  return confirmPassWord === newPassWord ? undefined : '确认密码必须和新密码一致!';
}

export const RESET_STEP = { SEND_CODE: 1, CHECK_CODE: 2, NEW_PASSWORD: 3, DONE: 4 } as const;

/**
 * The union 1 | 2 | 3 | 4, which depends on "as const" above.
 */
export type ResetStep = (typeof RESET_STEP)[keyof typeof RESET_STEP];

type ResetField = 'userName' | 'uid' | 'phoneKaptcha' | 'passWord' | 'confirmPassWord';

/** The main button of each step that has one, and the fields that must be filled before it can be pressed. */
export const RESET_ACTIONS: Record<1 | 2 | 3, { label: string; needs: readonly ResetField[] }> = {
  1: { label: '发送短信验证码', needs: ['userName', 'uid'] },
  2: { label: '验证验证码', needs: ['phoneKaptcha'] },
  3: { label: '重设密码', needs: ['passWord', 'confirmPassWord'] },
};
