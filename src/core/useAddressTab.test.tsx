/*
 * Runs the hook in a small page under an in-memory router, with local storage as the device's
 * memory. The table covers which tab opens on a visit, and the last test follows one visit through
 * a click, links and a step back.
 */
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createMemoryRouter, RouterProvider } from "react-router";
import { expect, test } from "vitest";
import { useAddressTab } from "./useAddressTab";

const KEY = "page-active-tab";

function Page() {
  const [tab, openTab] = useAddressTab(["history", "faq"], KEY);
  return (
    <>
      <output>{tab}</output>
      <button type="button" onClick={() => openTab("history")}>
        History
      </button>
    </>
  );
}

function open(address: string, stored?: string) {
  localStorage.clear();
  if (stored) localStorage.setItem(KEY, stored);
  // The router starts at the last entry, so `?before` lies one step behind the page under test.
  const router = createMemoryRouter([{ path: "/page", element: <Page /> }], {
    initialEntries: ["/page?before", address],
  });
  render(<RouterProvider router={router} />);
  return router;
}

/**
 * An `<output>` element has the role "status" by itself.
 */
const shown = () => screen.getByRole("status").textContent;

// The columns are the address, the stored tab, the tab shown and what is stored afterwards. In the
// fourth row the unknown "settings" falls back to the first tab but stays stored, since only a tab
// named by the address is written.
test.each([
  ["/page?tab=faq", "history", "faq", "faq"],
  ["/page", "faq", "faq", "faq"],
  ["/page?tab=settings", "faq", "faq", "faq"],
  ["/page", "settings", "history", "settings"],
  ["/page", undefined, "history", null],
])("%s with %s remembered opens %s", (address, stored, tab, remembered) => {
  open(address, stored);
  expect(shown()).toBe(tab);
  expect(localStorage.getItem(KEY)).toBe(remembered);
});

test("a chosen tab replaces the one in the address, and a link leads back to it", async () => {
  const router = open("/page?a=1&tab=faq&b=2#part");
  await userEvent.click(screen.getByRole("button"));
  expect(shown()).toBe("history");
  expect(localStorage.getItem(KEY)).toBe("history");
  expect(router.state.location).toMatchObject({ search: "?a=1&tab=history&b=2", hash: "#part" });
  await act(() => router.navigate("/page?tab=faq"));
  expect(shown()).toBe("faq");
  await act(() => router.navigate("/page"));
  expect(shown()).toBe("faq");
  // The entries are now `?before`, the clicked page, `?tab=faq` and `/page`, so three steps back
  // reach the first. Had the click added an entry, they would end one short of it.
  await act(() => router.navigate(-3));
  expect(router.state.location.search).toBe("?before");
});
