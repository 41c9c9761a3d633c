import { useLocation } from "react-router";
import { onSessionEnd } from "../core/session/sessionEnd";

const KEPT_VISITS = 30;

const visits = new Map<string, unknown>();
onSessionEnd(() => visits.clear());

/**
 * What belongs to one visit of a page: created when the page opens, and found again when the
 * reader comes back to it through the browser's history. A page opened anew starts anew.
 */
export function useVisitState<State>(name: string, create: () => State): State {
  const { key } = useLocation();
  return visitState(`${name} ${key}`, create);
}

function visitState<State>(visit: string, create: () => State): State {
  if (!visits.has(visit)) {
    const [oldest = ""] = visits.keys();
    if (visits.size >= KEPT_VISITS) visits.delete(oldest);
    visits.set(visit, create());
  }
  return visits.get(visit) as State;
}
