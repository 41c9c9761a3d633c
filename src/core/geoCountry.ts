import { useQuery } from "@tanstack/react-query";
import { GEOLOCATION_URL } from "../settings";

const LONGEST_WAIT_MS = 5000;

/** The English name of the country that the visitor's address belongs to, told by an outside service. */
export async function fetchCountryName(): Promise<string> {
  const answer = await fetch(GEOLOCATION_URL, { signal: AbortSignal.timeout(LONGEST_WAIT_MS) });
  const { country_name } = (await answer.json()) as { country_name?: string };
  if (!answer.ok || !country_name)
    throw new Error(`No country from the geolocation (status: ${answer.status})`);
  return country_name;
}

export function useGeoCountry(isNeeded = true) {
  return useQuery({
    queryKey: ["geo-country"],
    queryFn: fetchCountryName,
    enabled: isNeeded,
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
}
