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
  const state = visits.has(visit) ? (visits.get(visit) as State) : create();
  // Put behind the others: what was not looked at for longest is forgotten first.
  visits.delete(visit);
  visits.set(visit, state);
  const [oldest = ""] = visits.keys();
  if (visits.size > KEPT_VISITS) visits.delete(oldest);
  return state;
}
