/**
 * Builds a PDF as one string and turns it into bytes at the end. Each page repeats the title above
 * its share of the lines. The closing table finds objects by their offset in the string, so one
 * character must stay one byte.
 */
const LINES_PER_PAGE = 46;

const textLine = (line: string, size: number) =>
  // The PDF font has only Latin-1 characters. Other characters become spaces.
  `/F1 ${size} Tf (${line.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\xff]/g, ' ')}) Tj T*`;

export function makePdf(title: string, lines: string[] = []): Uint8Array {
  // 47 lines need two pages. No lines still give one page with only the title.
  const count = Math.max(1, Math.ceil(lines.length / LINES_PER_PAGE));
  const pages = Array.from({ length: count }, (_, index) => {
    const text = lines.slice(index * LINES_PER_PAGE, (index + 1) * LINES_PER_PAGE).map((line) => textLine(line, 10));
    return `BT 56 770 Td 15 TL ${[textLine(title, 18), 'T*', ...text].join(' ')} ET`;
  });
  // A PDF consists of numbered objects: three for the document, then two for each page (the page and its text).
  const numbers = pages.map((_, index) => 4 + 2 * index);
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Kids[${numbers.map((number) => `${number} 0 R`).join(' ')}]/Count ${count}>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>',
    ...pages.flatMap((page, index) => [
      `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents ${5 + 2 * index} 0 R/Resources<</Font<</F1 3 0 R>>>>>>`,
      `<</Length ${page.length}>>stream\n${page}\nendstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj${object}endobj\n`;
    // Each entry must be exactly 20 bytes long, hence the space before the line break.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const start = file.length;
  const size = objects.length + 1;
  file += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${start}\n%%EOF`;
  return Uint8Array.from(file, (char) => char.charCodeAt(0));
}
