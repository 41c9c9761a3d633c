/*
 * Renders the welcome page with a balance that the address may supply.
 */
import { WelcomePage } from "../../battles/welcome/WelcomePage";
import { useBalanceParam } from "./useBalanceParam";

export function WelcomePreview() {
  useBalanceParam();
  return <WelcomePage />;
}
