export interface Signer {
  /** The name in the prompt. */
  key?: string | number;
  /** Tells two people of one name apart. */
  code?: string | number;
}

/** A copy of the signer's record whose `value` is the signature's file id, or the empty text while unsigned. */
export interface Signature extends Signer {
  value: string;
}

const isSamePerson = (a: Signer, b: Signer) =>
  a.key === b.key && (a.code === undefined || b.code === undefined || a.code === b.code);

/** One entry per signer, each with that person's own signature, wherever it stood before. */
export function pairSignatures(signers: readonly Signer[], held: readonly Signature[]): Signature[] {
  const unclaimed = [...held];
  return signers.map((signer) => {
    const position = unclaimed.findIndex((signature) => isSamePerson(signature, signer));
    const [own] = position < 0 ? [] : unclaimed.splice(position, 1);
    return { ...signer, value: own?.value || '' };
  });
}

/** A name for each entry that lasts while others come and go. Records that cannot be told apart are numbered. */
export function withSignerIds(signatures: readonly Signature[]) {
  const names = signatures.map(({ key, code }) => JSON.stringify([key, code]));
  return signatures.map((signature, index) => {
    const namesakes = names.slice(0, index).filter((name) => name === names[index]);
    return { id: `${names[index]}${namesakes.length}`, signature };
  });
}
