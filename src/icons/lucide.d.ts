// The package types only its index, which would pull every glyph into the bundle.
declare module 'lucide-static/dist/esm/icons/*.mjs' {
  const document: string;
  export default document;
}
