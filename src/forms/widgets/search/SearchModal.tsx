import { type Ref, useImperativeHandle, useState } from 'react';
import { picksText } from './picks';
import { RemoteSearchLayer, type RemoteSearchSettings } from './RemoteSearchLayer';

export interface SearchModalHandle {
  show(): void;
  hide(): void;
}

export interface SearchModalProps
  extends Pick<RemoteSearchSettings, 'action' | 'actionPayload' | 'actionOption' | 'formatOptions' | 'manual'> {
  searchRef?: Ref<SearchModalHandle>;
  onChangeResult?: (value: string) => void;
}

/** A full-screen search on the server, opened through a handle. What is typed is sent in upper case. */
export function SearchModal({ searchRef, onChangeResult, ...search }: SearchModalProps) {
  const [isOpen, setOpen] = useState(false);
  useImperativeHandle(searchRef, () => ({ show: () => setOpen(true), hide: () => setOpen(false) }), []);
  if (!isOpen) return null;

  return (
    <RemoteSearchLayer
      {...search}
      formatText={(text) => text.toUpperCase()}
      onCancel={() => setOpen(false)}
      onConfirm={(pick) => {
        onChangeResult?.(picksText(pick));
        setOpen(false);
      }}
    />
  );
}
