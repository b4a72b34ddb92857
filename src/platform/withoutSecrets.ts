const SECRET_NAME = /token|password|pwd|secret|^x-auth$|^x-sign$|key$/i;
const NAMED_VALUE = /([\w-]+)(=|\\?"\s*:\s*\\?")((?:[^&"\\]|\\[^"])*)/g;
const HIDDEN = '[Filtered]';

/** Covers queries (`key=…`) and JSON inside a text (`"token":"…"`). */
function hideInText(text: string): string {
  return text.replace(
    NAMED_VALUE,
    (_, name: string, separator: string, value: string) =>
      name + separator + (SECRET_NAME.test(name) ? HIDDEN : hideInText(value)),
  );
}

/** A copy of an error report without tokens, passwords and keys, wherever in it they lie. */
export function withoutSecrets<Report extends object>(report: Report): Report {
  const hide = (name: string, value: unknown) => {
    if (SECRET_NAME.test(name)) return HIDDEN;
    return typeof value === 'string' ? hideInText(value) : value;
  };
  return JSON.parse(JSON.stringify(report, hide));
}
