/*
 * Drives the tabs by keyboard in a small controlled example and checks which panel is open. Both
 * the automatic and the manual way of opening are covered.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test } from "vitest";
import { Tab, TabList, TabPanel, Tabs } from "./Tabs";

function Fruits({ keyboardActivation }: { keyboardActivation?: "manual" }) {
  const [fruit, setFruit] = useState("apple");
  return (
    <Tabs selectedKey={fruit} onSelectionChange={setFruit} keyboardActivation={keyboardActivation}>
      <TabList aria-label="Fruits">
        {["apple", "pear", "plum"].map((name) => (
          <Tab key={name} id={name}>
            {name}
          </Tab>
        ))}
      </TabList>
      {["apple", "pear", "plum"].map((name) => (
        <TabPanel key={name} id={name}>
          All about it
        </TabPanel>
      ))}
    </Tabs>
  );
}

/**
 * The pattern asks for a panel with a name that isn't empty, so its label must point to a tab that
 * exists. The result is that tab's id, to compare with `idOf`.
 */
const openPanel = () => screen.getByRole("tabpanel", { name: /./ }).getAttribute("aria-labelledby");
const idOf = (name: string) => screen.getByRole("tab", { name }).id;

// Each case starts on "apple", the first of three. Going back from there wraps to "plum", going on
// from "plum" wraps to "apple", and right-to-left text swaps the arrows.
test.each([
  ["{ArrowRight}", "ltr", "pear"],
  ["{ArrowLeft}", "ltr", "plum"],
  ["{ArrowLeft}", "rtl", "pear"],
  ["{End}", "ltr", "plum"],
  ["{End}{ArrowRight}", "ltr", "apple"],
  ["{End}{Home}", "ltr", "apple"],
])("%s, read %s, opens %s", async (keys, direction, name) => {
  render(
    <div style={{ direction: direction as "ltr" | "rtl" }}>
      <Fruits />
    </div>,
  );
  await userEvent.tab();
  await userEvent.keyboard(keys);
  expect(document.activeElement).toBe(screen.getByRole("tab", { name, selected: true }));
  expect(openPanel()).toBe(idOf(name));
});

test("where opening has a consequence, the arrow keys only lead to a tab", async () => {
  render(<Fruits keyboardActivation="manual" />);
  await userEvent.tab();
  await userEvent.keyboard("{ArrowRight}");
  // The focus has moved to "pear", but its panel opens only with Enter, which clicks the focused
  // button.
  expect(openPanel()).toBe(idOf("apple"));
  await userEvent.keyboard("{Enter}");
  expect(openPanel()).toBe(idOf("pear"));
});
