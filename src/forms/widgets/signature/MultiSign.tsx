import { useEffect } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { uploadSignature } from '@/media/signature/uploadSignature';
import { useSingleUpload } from '@/media/upload/useSingleUpload';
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

  const report = useEvent(() => onChange(signatures.length > 0 ? signatures : undefined));
  const content = JSON.stringify(signatures);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is reported when it changes or the form loses it
  useEffect(report, [content, !value]);

  function place(signerId: string, fileId: string) {
    onChange(tiles.map(({ id, signature }) => (id === signerId ? { ...signature, value: fileId } : signature)));
  }

  return tiles.map(({ id, signature }) => (
    <UploadingSign
      key={id}
      value={signature.value}
      disabled={disabled || isView}
      placeholder={signature.key ? `${signature.key}请进行签名` : undefined}
      onStored={(fileId) => place(id, fileId)}
      {...tile}
    />
  ));
}

/** One signer's tile. His upload goes with it when he leaves the list. */
function UploadingSign({ onStored, ...tile }: SignProps & { onStored: (fileId: string) => void }) {
  const { unfinished, start, stop, retry, discard } = useSingleUpload(
    (dataUrl: string, signal) => uploadSignature(dataUrl, 'sign_', signal),
    (answer) => onStored(answer.data.id),
  );
  return (
    <Sign
      {...tile}
      loading={unfinished?.status === 'running'}
      isFailed={unfinished?.status === 'failed'}
      onSignChange={start}
      onStop={stop}
      onRetry={retry}
      onDiscard={discard}
    />
  );
}
