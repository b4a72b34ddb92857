/**
 * Builds a PDF as one string: catalog, page tree, one shared font, then a page and its content
 * stream for each entry of pages, and last the cross-reference table. Objects are numbered by
 * their place in the array, so references written into them, such as 3 0 R for the font, hold only
 * in this order.
 */
const FONT = `<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UCS2-H/DescendantFonts[<</Type/Font
  /Subtype/CIDFontType0/BaseFont/STSong-Light/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>/W[1 95 500]
  /FontDescriptor<</Type/FontDescriptor/FontName/STSong-Light/Flags 6/FontBBox[0 -200 1000 900]/ItalicAngle 0
  /Ascent 880/Descent -120/CapHeight 880/StemV 90>>>>]>>`;

/**
 * The font's encoding reads big-endian pairs of bytes, while Node writes little-endian ones, hence
 * the swap; hex digits keep the file plain ASCII.
 */
const write = (words: string, size: number, y: number) =>
  `BT /F ${size} Tf 60 ${y} Td <${Buffer.from(words, 'utf16le').swap16().toString('hex')}> Tj ET`;

/** A4 pages of Chinese text in the font that every PDF reader supplies. */
export function drawPdf(title: string, pages: string[][]) {
  // Page 0 is object 4 with its content in 5, page 1 is 6 with 7.
  const pageObject = (page: number) => 4 + page * 2;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pages.length}/Kids[${pages.map((_, page) => `${pageObject(page)} 0 R`).join(' ')}]>>`,
    FONT,
    ...pages.flatMap((lines, page) => {
      // Lines are not wrapped: row 19 sits at height 16, and row 20 would fall to -20, below the
      // page.
      const content = [write(title, 28, 760), ...lines.map((words, row) => write(words, 18, 700 - row * 36))].join(
        '\n',
      );
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F 3 0 R>>>>/Contents ${pageObject(page) + 1} 0 R>>`,
        `<</Length ${content.length}>>stream\n${content}\nendstream`,
      ];
    }),
  ];

  let body = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [position, object] of objects.entries()) {
    // Taken before the object is appended, so it is where the object starts. A string length
    // serves as a byte offset only while the text is ASCII.
    index += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${position + 1} 0 obj\n${object}\nendobj\n`;
  }
  return `${body}${index}trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF`;
}
