// The published types bring Node's globals along, which a phone lacks.
declare module 'qrcode' {
  export function toDataURL(text: string, options?: { scale?: number }): Promise<string>;
}
