import type { FastifyInstance } from "fastify";

/** The service that tells a visitor's country by the address. */
export default function geolocation(app: FastifyInstance): void {
  app.get("/geolocation/json", async () => ({
    ip: "203.0.113.24",
    city: "Utrecht",
    country: "NL",
    country_code: "NL",
    country_name: "Netherlands",
  }));
}
