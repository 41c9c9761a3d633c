import { useLocation, useNavigate } from "react-router";
import type { AppRoute } from "./routes";

/** One step back, or to the given page where the app was opened on this one. */
export function useGoBack(firstPage: AppRoute): () => void {
  const navigate = useNavigate();
  const isFirstPage = useLocation().key === "default";
  return () => void (isFirstPage ? navigate(firstPage, { replace: true }) : navigate(-1));
}
