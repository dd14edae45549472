import { jsPDF } from 'jspdf';
import { autoTable } from 'jspdf-autotable';
import { removeDiacritics } from '../../Utils/diacritics';
import { saveAndOpenFile } from '../files';
import { EXPORT_NAME } from './heading';
import type { ExportTable } from './heading';
import { ExportLegalFooter } from './legalFooter';
import { logo, logoHeight } from './logo';

/** Millimetres on an A4 page. */
const LEFT = 14;
const RIGHT = 195;

export interface PdfHeading {
  logoWidth: number;
  fontSize: number;
  bold?: boolean;
  /** Where the first line stands; the others follow, empty ones keeping their place. */
  top: number;
  lines: string[];
  /** Goes before the page's number, on a line of its own; without it pages bear no number. */
  date?: string;
}

interface PdfExport extends ExportTable {
  color: string;
  heading: PdfHeading;
  striped?: boolean;
  /** Puts the bank's particulars under the table. */
  withFooter?: boolean;
}

const unwritable = /[^\n -~\u00a0-\u00ffŠšŽžŒœŸ€…–—‘’“”•™]/gu;

/** The fonts that every PDF reader brings know Western letters only; one foreign letter would garble the whole line. */
const toWritable = (text: string) =>
  text.replace(unwritable, (letter) => removeDiacritics(letter).replace(unwritable, '?'));

function drawHeading(pdf: jsPDF, { logoWidth, fontSize, bold, top, lines, date }: PdfHeading, page: number): void {
  pdf.addImage(logo, 'PNG', LEFT, 10, logoWidth, logoHeight(logoWidth), 'logo');
  pdf.setFont('helvetica', bold ? 'bold' : 'normal');
  const room = RIGHT - LEFT - logoWidth - 4;
  const numbered = date == null ? lines : [...lines, `${date} - Pagina ${page} di ${pdf.getNumberOfPages()}`];
  numbered.map(toWritable).forEach((line, index) => {
    pdf.setFontSize(fontSize);
    // The names of several holders would run into the logo.
    pdf.setFontSize(fontSize * Math.min(1, room / pdf.getTextWidth(line || ' ')));
    pdf.text(line, RIGHT, top + 5 * index, { align: 'right' });
  });
}

function drawFooter(pdf: jsPDF): void {
  const bottom = pdf.internal.pageSize.getHeight();
  pdf.setFontSize(8);
  pdf.setFont('helvetica', 'bold');
  pdf.text(ExportLegalFooter.company, 15, bottom - 36);
  pdf.setFont('helvetica', 'normal');
  pdf.text(ExportLegalFooter.address, 50, bottom - 36);
  pdf.text(ExportLegalFooter.particulars, 15, bottom - 32);
}

export async function writePdf({ titles, rows, color, heading, striped, withFooter }: PdfExport): Promise<void> {
  const pdf = new jsPDF({ unit: 'mm', format: 'a4', compress: true });
  autoTable(pdf, {
    head: [titles],
    body: rows.map((row) => row.map(toWritable)),
    rowPageBreak: 'avoid',
    margin: withFooter ? { top: 45, bottom: 39, left: LEFT, right: 15 } : { top: 30, left: LEFT, right: 15 },
    // A long word without a blank would leave the other columns no room for theirs.
    styles: { overflow: 'linebreak', valign: 'middle', minCellWidth: 30 },
    headStyles: { fillColor: `#${color}` },
    alternateRowStyles: striped ? {} : { fillColor: '#ffffff' },
    didParseCell: ({ cell, column }) => {
      if (column.index === titles.length - 1) cell.styles.halign = 'right';
    },
  });
  for (let page = 1; page <= pdf.getNumberOfPages(); page += 1) {
    pdf.setPage(page);
    drawHeading(pdf, heading, page);
  }
  if (withFooter) drawFooter(pdf);
  await saveAndOpenFile(btoa(pdf.output()), EXPORT_NAME, 'pdf');
}
