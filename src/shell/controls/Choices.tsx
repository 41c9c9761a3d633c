/*
 * Shows checkbox, switch and pills, most of them tied to one shared state, so changing one moves
 * the others.
 */
import { useState } from "react";
import { Checkbox } from "../../ui/Checkbox/Checkbox";
import { Pill } from "../../ui/Pill/Pill";
import { Switch } from "../../ui/Switch/Switch";
import "./ControlsPage.css";

export function Choices() {
  // The second pill shows the inverse. At true "Currencies" is selected; choosing "Crypto" sets
  // false, which also clears the checkbox and the switch.
  const [isOn, setOn] = useState(true);
  return (
    <>
      <Checkbox isSelected={isOn} onChange={setOn}>
        Late join
      </Checkbox>
      <Checkbox isSelected disabled>
        Disabled
      </Checkbox>
      <Switch isSelected={isOn} onChange={setOn}>
        Push notification
      </Switch>
      <Switch disabled>Disabled</Switch>
      <div className="controls__row">
        <Pill isSelected={isOn} onChange={setOn}>
          Currencies
        </Pill>
        <Pill isSelected={!isOn} onChange={(isSelected) => setOn(!isSelected)}>
          Crypto
        </Pill>
      </div>
    </>
  );
}
