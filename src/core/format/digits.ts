const DIGIT = /\p{Nd}/u;
const DIGITS = /\p{Nd}/gu;

/** Figures as they are typed in any script, with the digits 0 to 9: "٣", "३" and "３" are all "3". */
export function withLatinDigits(text: string): string {
  // Full-width signs, "＋" and "：" among them, have a plain form.
  return text.normalize("NFKC").replace(DIGITS, digitValue);
}

export function digitsOf(text: string): string {
  return withLatinDigits(text).replace(/\D/g, "");
}

/** Each script has its ten digits in a row, the zero first. */
function digitValue(digit: string): string {
  const code = Number(digit.codePointAt(0));
  let value = 0;
  while (DIGIT.test(String.fromCodePoint(code - value - 1))) value++;
  return String(value % 10);
}
