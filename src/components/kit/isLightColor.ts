/** Whether dark text reads better than white on this background. Only hex colours and "white" can be light. */
export function isLightColor(color: string): boolean {
  if (color === 'white' || color === 'transparent') return true;
  const hex = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(color)?.[1];
  if (!hex) return false;
  const rgb = Number.parseInt(hex.length === 3 ? hex.replace(/./g, '$&$&') : hex, 16);
  return 0.299 * (rgb >> 16) + 0.587 * ((rgb >> 8) & 0xff) + 0.114 * (rgb & 0xff) > 200;
}
