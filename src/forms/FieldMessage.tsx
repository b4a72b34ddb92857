import { type RefObject, useEffect, useRef, useState } from 'react';
import { type Text as NativeText, StyleSheet } from 'react-native';
import { frameOf, scrollIntoView, useScrollers } from '@/components/kit/Scroller';
import { Text, type TextProps } from '@/components/Text';
import { color, size } from '@/components/theme';
import { toast } from '@/platform/toast';

interface Shown {
  /** The form state. */
  form: object;
  text: RefObject<NativeText | null>;
  scrollers: ReturnType<typeof useScrollers>;
}

const shown = new Set<Shown>();

/** The message under a field. A refused press brings the first one of its form into view. */
export function FieldMessage({ form, style, ...props }: TextProps & { form: object }) {
  const text = useRef<NativeText>(null);
  const scrollers = useScrollers();
  useEffect(() => {
    const message = { form, text, scrollers };
    shown.add(message);
    return () => void shown.delete(message);
  }, [form, scrollers]);
  return <Text ref={text} role="alert" {...props} style={[styles.message, style]} />;
}

interface Refusal {
  form: object;
  errors: object;
}

const INCOMPLETE = '有信息未填写完整，请检查';

/** The first text among errors that may nest as the fields do. */
function textOf(errors: object): string | undefined {
  if ('message' in errors && errors.message) return String(errors.message);
  return Object.entries(errors)
    .map(([key, inner]) => (key !== 'ref' && typeof inner === 'object' && inner ? textOf(inner) : undefined))
    .find(Boolean);
}

async function answer({ form, errors }: Refusal) {
  const pages = [...shown].filter((message) => message.form === form).map(({ scrollers }) => scrollers.at(-1));
  // Forms on one page may have been checked together, and then the first message of all is meant.
  const messages = [...shown].filter(
    (message) => message.form === form || (message.scrollers.length > 0 && pages.includes(message.scrollers.at(-1))),
  );
  const placed = await Promise.all(
    messages.map(async (message) => ({ ...message, ...(await frameOf(message.text.current)) })),
  );
  const first = placed.filter(({ height }) => height > 0).sort((a, b) => a.top - b.top)[0];
  if (!first || !(await scrollIntoView(first.text.current, first.scrollers)))
    toast.warning(textOf(errors) ?? INCOMPLETE);
}

/** Gives the function by which a form answers a press that its rules refuse. */
export function useRefusal() {
  const [refusal, refuse] = useState<Refusal>();
  // By then the messages have been drawn.
  useEffect(() => {
    if (refusal) void answer(refusal);
  }, [refusal]);
  return refuse;
}

const styles = StyleSheet.create({ message: { fontSize: size.minor, color: color.font.textEmphasisTips } });
