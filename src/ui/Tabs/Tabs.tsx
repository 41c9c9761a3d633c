/*
 * Provides tabs whose open one is held by the caller. `Tabs` shares the open key, the callback and
 * the element ids through a context, which `TabList`, `Tab` and `TabPanel` read, so these must
 * stand inside it. A click on a tab calls `onSelectionChange`; arrow keys move the focus and,
 * unless activation is manual, click the tab they reach.
 */
import { clsx } from "clsx";
import { createContext, type KeyboardEvent, type ReactNode, type Ref, use, useId } from "react";

interface OpenTab {
  openTab: string;
  open: (tab: string) => void;
  /** The arrow keys move on without opening the tabs that they pass. */
  opensOnPress: boolean;
  tabId: (tab: string) => string;
  /**
   * One id is enough for all panels, as only the open one is rendered.
   */
  panelId: string;
}

const TabsContext = createContext<OpenTab | null>(null);

function useTabs(): OpenTab {
  const tabs = use(TabsContext);
  if (!tabs) throw new Error("A tab stands outside of its tabs");
  return tabs;
}

interface TabsProps<Tab extends string> {
  selectedKey: Tab;
  onSelectionChange: (tab: Tab) => void;
  keyboardActivation?: "automatic" | "manual";
  className?: string;
  children: ReactNode;
}

/**
 * A row of tabs, and the panel of the open one. The lobby opens with them: the library's tabs, made
 * for lists of any kind and length, weigh as much as that page itself.
 */
export function Tabs<Tab extends string>(props: TabsProps<Tab>) {
  const { selectedKey, onSelectionChange, keyboardActivation, className, children } = props;
  // Keeps the ids apart when two sets of tabs on a page use the same keys.
  const id = useId();
  const tabs: OpenTab = {
    openTab: selectedKey,
    open: (tab) => onSelectionChange(tab as Tab),
    opensOnPress: keyboardActivation === "manual",
    tabId: (tab) => `${id}-${tab}`,
    panelId: `${id}-panel`,
  };
  return (
    <TabsContext value={tabs}>
      <div className={className}>{children}</div>
    </TabsContext>
  );
}

interface TabListProps {
  "aria-label": string;
  ref?: Ref<HTMLDivElement>;
  className?: string;
  hidden?: boolean;
  children: ReactNode;
}

export function TabList({ className, ...props }: TabListProps) {
  const { opensOnPress } = useTabs();

  function moveFocus(event: KeyboardEvent<HTMLElement>): void {
    const row = event.currentTarget;
    const tabs = [...row.querySelectorAll<HTMLElement>('[role="tab"]')];
    // `at` reads -1 as the last tab and finds nothing at `tabs.length`. Other keys thus return
    // below and keep their normal effect.
    const next = tabs.at(nextTab(event.key, tabs.indexOf(event.target as HTMLElement), tabs.length, row));
    if (!next) return;
    event.preventDefault();
    next.focus();
    if (!opensOnPress) next.click();
  }

  return <div role="tablist" className={clsx("tabs", className)} onKeyDown={moveFocus} {...props} />;
}

/** Where a key leads from a tab; past either end it goes on at the other. */
function nextTab(key: string, from: number, count: number, row: HTMLElement): number {
  // With three tabs, forwards from 2 gives 0, and backwards from 0 gives -1, the last one. The
  // direction is the computed one, so it may come from an element further out.
  const forwards = getComputedStyle(row).direction === "rtl" ? "ArrowLeft" : "ArrowRight";
  if (key === "Home") return 0;
  if (key === "End") return -1;
  if (key === "ArrowLeft" || key === "ArrowRight") return key === forwards ? (from + 1) % count : from - 1;
  return count;
}

export function Tab({ id, className, children }: { id: string; className?: string; children: ReactNode }) {
  const { openTab, open, tabId, panelId } = useTabs();
  // Only the open tab is in the page's tab order; the arrow keys reach the others. `aria-controls`
  // is left out for closed tabs, whose panels don't exist.
  const isOpen = id === openTab;
  return (
    <button
      type="button"
      role="tab"
      id={tabId(id)}
      className={clsx("tabs__tab", className)}
      aria-selected={isOpen}
      aria-controls={isOpen ? panelId : undefined}
      tabIndex={isOpen ? 0 : -1}
      data-key={id}
      data-selected={isOpen || undefined}
      onClick={() => open(id)}
    >
      {children}
    </button>
  );
}

export function TabPanel({ id, children }: { id: string; children: ReactNode }) {
  const { openTab, tabId, panelId } = useTabs();
  // A closed panel is unmounted, so state inside it is lost when another tab opens.
  if (id !== openTab) return null;
  return (
    <div role="tabpanel" id={panelId} aria-labelledby={tabId(id)}>
      {children}
    </div>
  );
}
