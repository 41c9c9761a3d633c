import { useEffect } from "react";
import { create } from "zustand";
import { useSessionStore } from "../session/sessionStore";

interface Connection<State> {
  token: string;
  /** What the connection is about, such as a battle's id. */
  topic: string;
  /** The fields given replace those held. */
  update(change: (state: State) => Partial<State>): void;
}

interface Held {
  holders: number;
  end(): void;
  lingering?: ReturnType<typeof setTimeout>;
}

/**
 * A live connection that all who need it share, and what it has brought so far.
 *
 * It is open while anybody holds it and a user is signed in: a renewed token opens it anew,
 * the end of the session closes it, and what it brought is forgotten with it. `open` makes
 * the connection and returns how to close it. `lingerMs` keeps it open for those who leave
 * and come back at once.
 */
export function createChannel<State extends object>(
  initial: State,
  open: (connection: Connection<State>) => () => void,
  lingerMs = 0,
) {
  const useStates = create<Record<string, State>>()(() => ({}));
  const channels = new Map<string, Held>();

  function start(topic: string): Held {
    const update: Connection<State>["update"] = (change) =>
      useStates.setState((states) => {
        const state = states[topic] ?? initial;
        return { [topic]: { ...state, ...change(state) } };
      });
    let close: (() => void) | undefined;
    const connect = (token: string | null) => {
      close?.();
      close = token ? open({ token, topic, update }) : undefined;
      if (!token) useStates.setState(({ [topic]: _, ...others }) => others, true);
    };
    const stopFollowing = useSessionStore.subscribe(({ accessToken }, before) => {
      if (accessToken !== before.accessToken) connect(accessToken);
    });
    const end = () => {
      channels.delete(topic);
      stopFollowing();
      connect(null);
    };
    const channel = { holders: 0, end };
    channels.set(topic, channel);
    connect(useSessionStore.getState().accessToken);
    return channel;
  }

  /** Keeps the connection open until the returned function is called. */
  function hold(topic = ""): () => void {
    for (const [other, { holders, lingering, end }] of channels) {
      if (holders > 0 || other === topic) continue;
      clearTimeout(lingering);
      end();
    }
    const channel = channels.get(topic) ?? start(topic);
    clearTimeout(channel.lingering);
    channel.holders++;
    return () => {
      channel.holders--;
      if (channel.holders > 0) return;
      if (lingerMs) channel.lingering = setTimeout(channel.end, lingerMs);
      else channel.end();
    };
  }

  /** Holds the connection and renders only when the selected part of its state changes. */
  function useChannel<Slice>(select: (state: State) => Slice, topic = ""): Slice {
    useEffect(() => hold(topic), [topic]);
    return useStates((states) => select(states[topic] ?? initial));
  }

  return { hold, useChannel };
}
