type Style = Partial<CSSStyleDeclaration>;

/** Above every modal of react-native-web, as the system's own windows are above the app's. */
export const systemLayer: Style = {
  position: 'fixed',
  inset: '0',
  zIndex: '100000',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  fontFamily: 'system-ui, sans-serif',
};

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  style: Style,
  ...children: (Node | string)[]
) {
  const node = document.createElement(tag);
  Object.assign(node.style, style);
  node.append(...children);
  return node;
}
