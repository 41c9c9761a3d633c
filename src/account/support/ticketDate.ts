/**
 * A date pattern with a 24-hour clock, giving for example "Nov 01, 2026 18:05".
 */
export const TICKET_DATE = "MMM dd, yyyy HH:mm";
