import { useEffect, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { uploadSignature } from '@/media/signature/uploadSignature';
import { Sign, type SignProps } from './Sign';
import { pairSignatures, type Signature, type Signer, withSignerIds } from './signatures';

export interface MultiSignSettings extends Pick<SignProps, 'disabled' | 'placeholder' | 'reSignText'> {
  signers?: readonly Signer[];
  /** Placed before `signers`. */
  fixedSigners?: readonly Signer[];
  isView?: boolean;
}

interface Props extends MultiSignSettings {
  value?: readonly Signature[] | null;
  onChange: (value: Signature[] | undefined) => void;
}

/** An expression over an empty field gives all manner of false values. */
const orNone = <T,>(list: readonly T[] | null | undefined) => list || [];

/** One signature tile per signer. Each drawing is uploaded at once. */
export function MultiSign({ value, onChange, signers, fixedSigners, isView, disabled, ...tile }: Props) {
  const signatures = pairSignatures([...orNone(fixedSigners), ...orNone(signers)], orNone(value));
  const tiles = withSignerIds(signatures);
  const [busyId, setBusyId] = useState<string>();

  const report = useEvent(() => onChange(signatures.length > 0 ? signatures : undefined));
  const content = JSON.stringify(signatures);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is reported when it changes or the form loses it
  useEffect(report, [content, !value]);

  // The signers may have changed during the upload: this reads the latest, and so drops one who has left.
  const place = useEvent((signerId: string, fileId: string) => {
    if (!tiles.some(({ id }) => id === signerId)) return;
    onChange(tiles.map(({ id, signature }) => (id === signerId ? { ...signature, value: fileId } : signature)));
  });

  async function upload(signerId: string, dataUrl: string) {
    setBusyId(signerId);
    const answer = await uploadSignature(dataUrl, 'sign_');
    if (answer) place(signerId, answer.data.id);
    setBusyId((id) => (id === signerId ? undefined : id));
  }

  return tiles.map(({ id, signature }) => (
    <Sign
      key={id}
      value={signature.value}
      loading={id === busyId}
      disabled={disabled || isView}
      placeholder={signature.key ? `${signature.key}请进行签名` : undefined}
      onSignChange={(dataUrl) => upload(id, dataUrl)}
      {...tile}
    />
  ));
}
