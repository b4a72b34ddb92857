/**
 * Draws a banner as SVG text: a diagonal gradient, pale circles and a wave, a large motif, then
 * the title and line on top.
 */
const MOTIFS = {
  shield: 'M12 2 4 5v7c0 5 3.5 8 8 10 4.5-2 8-5 8-10V5zM8.5 12l2.5 2.5 4.5-5',
  bell: 'M4 17h16l-2-3V9A6 6 0 0 0 6 9v5zM10 20.5h4',
  cross: 'M9 3h6v6h6v6h-6v6H9v-6H3V9h6z',
  warning: 'M12 3 2 20h20zM12 10v4m0 3v.1',
};

export interface Banner {
  title: string;
  line: string;
  colors: [string, string];
  /**
   * Derived from the paths above, so a new motif needs only an entry there.
   */
  motif: keyof typeof MOTIFS;
}

/**
 * Title and line go into the markup unescaped, so they must be free of < and &. The motif's
 * centre, 12 units in, lands on the circles' centre: 273 + 12 × 2.75 = 306 and 75 + 33 = 108.
 */
export const drawBanner = ({ title, line, colors: [from, to], motif }: Banner) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="780" height="432" viewBox="0 0 390 216" font-family="sans-serif">
    <linearGradient id="sky" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <rect width="390" height="216" fill="url(#sky)"/>
    <g fill="#fff" fill-opacity=".12">
      <circle cx="306" cy="108" r="54"/><circle cx="306" cy="108" r="80"/><path d="M0 170q100-36 200 6t190-6v46H0z"/>
    </g>
    <path d="${MOTIFS[motif]}" transform="translate(273 75) scale(2.75)" fill="#fff" fill-opacity=".2" stroke="#fff"
      stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round"/>
    <text x="30" y="102" font-size="26" font-weight="bold" fill="#fff">${title}</text>
    <text x="30" y="130" font-size="14" fill="#fff" fill-opacity=".9">${line}</text>
  </svg>`;
