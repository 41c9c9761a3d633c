export const PORT = Number(process.env.PORT || 4100);

/** Where this server is reached from outside; addresses in answers begin with it. */
export const ORIGIN = (process.env.QUELLORS_API_ORIGIN || `http://localhost:${PORT}`).replace(/\/+$/, "");
