/*
 * Turns wallet transactions into two downloadable forms, an Excel workbook and a PDF. Both walk
 * the same column table, so headings, order and widths agree between them. The spreadsheet goes
 * through a library, while the PDF is assembled here as text, with fixed-width lines cut into
 * pages and then numbered objects.
 */
import writeExcelFile from "write-excel-file/node";
import type { WalletTransaction } from "../src/core/api/wallet/types";

/**
 * Widths count characters in both outputs. In the PDF they add up to 101, plus 6 separating
 * spaces: 107 characters of 4.8 points end near 550 on a page 595 wide. Longer values are not cut
 * and push the rest of their line to the right.
 */
const COLUMNS: { title: string; width: number; value: (row: WalletTransaction) => string | number }[] = [
  { title: "ID", width: 8, value: (row) => `#${row.historyId}` },
  { title: "DATE AND TIME", width: 18, value: (row) => row.createdAt.slice(0, 16).replace("T", " ") },
  { title: "TRANSACTION TYPE", width: 20, value: (row) => row.transactionType },
  { title: "AMOUNT", width: 12, value: (row) => row.amount },
  { title: "UPDATED BALANCE", width: 17, value: (row) => row.updatedBalance },
  { title: "PAYMENT METHOD", width: 16, value: (row) => row.paymentMethod },
  { title: "STATUS", width: 10, value: (row) => row.status },
];

/** The transactions as an Excel workbook. */
export function walletSpreadsheet(rows: WalletTransaction[]): Promise<Buffer> {
  const headings = COLUMNS.map(({ title }) => ({ value: title, fontWeight: "bold" as const }));
  const cells = rows.map((row) =>
    COLUMNS.map(({ value }) => {
      const content = value(row);
      // Amounts stay numbers, so the sheet can calculate with them; 1234.5 shows as 1,234.50.
      return typeof content === "number" ? { value: content, format: "#,##0.00" } : content;
    }),
  );
  return writeExcelFile([headings, ...cells], {
    sheet: "Financial history",
    columns: COLUMNS.map(({ width }) => ({ width })),
  }).toBuffer();
}

const LINES_PER_PAGE = 60;

/** The transactions as a PDF document: one table in a face that every reader has. */
export function walletPdf(rows: WalletTransaction[]): Buffer {
  const headings = COLUMNS.map(({ title, width }) => title.padEnd(width)).join(" ");
  const lines = rows.map((row) =>
    COLUMNS.map(({ value, width }) => {
      const content = value(row);
      return typeof content === "number"
        ? `${content.toFixed(2).padStart(width - 1)} `
        : content.padEnd(width);
    }).join(" "),
  );
  // No rows still give one page with headings; 61 rows give two.
  const pages = Array.from({ length: Math.ceil(lines.length / LINES_PER_PAGE) || 1 }, (_, page) => [
    headings,
    ...lines.slice(page * LINES_PER_PAGE, (page + 1) * LINES_PER_PAGE),
  ]);

  // Three objects for the whole document, then two for each page: the page and what is written on it.
  const pageId = (page: number) => 4 + page * 2;
  // The order here fixes the object numbers used in the references: page 0 is object 4 with its
  // content in 5, page 1 is 6 and 7.
  return pdfDocument([
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${pageId(page)} 0 R`).join(" ")}] >>`,
    "<< /Type /Font /Subtype /Type1 /BaseFont /Courier >>",
    ...pages.flatMap((page, index) => {
      const text = page.map((line) => `(${line.replace(/[\\()]/g, "\\$&")}) Tj T*`).join("\n");
      const content = `BT /F1 8 Tf 12 TL 36 790 Td\n${text}\nET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> >> /Contents ${pageId(index) + 1} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ]);
}

/** Numbers the objects from 1, the first being the catalogue, and lists where each begins. */
function pdfDocument(objects: string[]): Buffer {
  let file = "%PDF-1.4\n";
  // Each entry must be exactly 20 bytes long. Offsets count characters, which equal bytes only
  // because the file is encoded as latin1.
  let places = "0000000000 65535 f \n";
  objects.forEach((object, index) => {
    places += `${String(file.length).padStart(10, "0")} 00000 n \n`;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
  });
  const size = objects.length + 1;
  return Buffer.from(
    `${file}xref\n0 ${size}\n${places}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`,
    "latin1",
  );
}
