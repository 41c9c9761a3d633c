// The stand-in's captcha: one checkbox that everybody can solve.
(() => {
  // Draws checkbox widgets and offers render, reset and getResponse on window.captcha. Ticking a
  // box makes solve fetch a token, which is kept on the widget and passed to the page's callback.
  // Expiry, failure and reset all go through clear, which empties the widget for another try. The
  // widgets map ties the ids given out by render to their state.
  const widgets = new Map();
  let last = 0;

  const style = document.createElement("style");
  style.textContent = `
    .captcha-challenge {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      box-sizing: border-box;
      min-block-size: 4rem;
      padding-inline: 1rem;
      border: 1px solid var(--line, #d0d7cd);
      border-radius: 8px;
      background: var(--surface, #fdfdfc);
      color: var(--text, #141b16);
      font-size: 0.8125rem;
      cursor: pointer;
    }
    .captcha-challenge input {
      appearance: none;
      flex: none;
      inline-size: 1.25rem;
      block-size: 1.25rem;
      margin: 0;
      border: 1.5px solid var(--line-strong, #748075);
      border-radius: 4px;
      background: var(--surface-raised, #fff) center / 0.875rem no-repeat;
      cursor: inherit;
    }
    .captcha-challenge input:focus-visible { outline: 2px solid var(--focus, #2a3fd0); outline-offset: 2px; }
    .captcha-challenge input:disabled { opacity: 0.5; }
    .captcha-challenge input:checked { border-color: var(--accent, #2a3fd0); background-color: var(--accent, #2a3fd0); }
    .captcha-challenge.light input:checked { background-image: url("${tick("%23fff")}"); }
    .captcha-challenge.dark input:checked { background-image: url("${tick("%2310174a")}"); }
  `;
  document.head.append(style);

  // The colour goes into a data address, where a bare # would start the fragment; callers
  // therefore pass it as %23.
  function tick(colour) {
    return `data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24' fill='none' stroke='${colour}' stroke-width='3' stroke-linecap='round' stroke-linejoin='round'><path d='M20 6 9 17l-5-5'/></svg>`;
  }

  async function solve(widget) {
    widget.box.disabled = true;
    // Remembers the attempt this request belongs to. If reset runs while the request is under way,
    // clear raises the round from 0 to 1, and the late answer, still holding 0, is dropped without
    // a callback.
    const round = widget.round;
    try {
      const answer = await fetch("%ORIGIN%/captcha/solve", { method: "POST" });
      if (!answer.ok) throw new Error(`status ${answer.status}`);
      const { token, lifetime } = await answer.json();
      if (widget.round !== round) return;
      widget.token = token;
      widget.box.disabled = false;
      // The lifetime is used as milliseconds. The widget is cleared before the callback runs, so
      // getResponse already gives an empty text there.
      widget.timer = setTimeout(() => {
        clear(widget);
        widget.options["expired-callback"]?.();
      }, lifetime);
      widget.options.callback?.(token);
    } catch {
      if (widget.round !== round) return;
      clear(widget);
      widget.options["error-callback"]?.("network-error");
    }
  }

  function clear(widget) {
    // Stops the expiry of the old token, which would otherwise clear a newer one.
    clearTimeout(widget.timer);
    widget.round++;
    widget.token = "";
    widget.box.checked = false;
    widget.box.disabled = false;
  }

  window.captcha = {
    render(element, options) {
      const container = typeof element === "string" ? document.getElementById(element) : element;
      const label = document.createElement("label");
      label.className = `captcha-challenge ${options.theme === "dark" ? "dark" : "light"}`;
      const box = document.createElement("input");
      box.type = "checkbox";
      label.append(box, "I am human");
      container.replaceChildren(label);

      // Ids count up from "0" across the whole page, so reset and getResponse without an id mean
      // the first widget rendered.
      const id = String(last++);
      const widget = { options, box, token: "", round: 0 };
      widgets.set(id, widget);
      // The box is disabled while solve waits, so a change comes either from a tick that starts an
      // attempt or from unticking a solved box, which is undone.
      box.addEventListener("change", () => {
        if (box.checked) solve(widget);
        // A solved challenge stays solved.
        else if (widget.token) box.checked = true;
      });
      return id;
    },
    reset(id = "0") {
      const widget = widgets.get(String(id));
      if (widget) clear(widget);
    },
    getResponse: (id = "0") => widgets.get(String(id))?.token ?? "",
  };
})();
