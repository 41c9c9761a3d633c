import { type ChangeEvent, type CompositionEvent, useState } from "react";

type Box = HTMLInputElement | HTMLTextAreaElement;

/**
 * For a box whose text follows a rule: it is cut, say, or keeps its digits alone. Many keyboards compose:
 * "zhi'qiang" stands in the box until it becomes 志强. Meanwhile the box shows what is there, whatever
 * the rule makes of it, since any change from outside would end the composing.
 */
export function useRuledText<Element extends Box>(
  text: string,
  enter: (typed: string, event?: ChangeEvent<Element>) => void,
) {
  const [composed, setComposed] = useState<string | null>(null);
  return {
    value: composed ?? text,
    onChange(event: ChangeEvent<Element>) {
      const typed = event.target.value;
      setComposed((event.nativeEvent as InputEvent).isComposing ? typed : null);
      enter(typed, event);
    },
    onCompositionEnd({ currentTarget }: CompositionEvent<Element>) {
      setComposed(null);
      enter(currentTarget.value);
    },
  };
}
