import { useEffect, useState } from "react";

/** An address under which a chosen picture can be shown; empty without one. */
export function useFileAddress(file: File | undefined): string {
  const [address, setAddress] = useState("");
  useEffect(() => {
    if (!file) return;
    const created = URL.createObjectURL(file);
    setAddress(created);
    return () => {
      URL.revokeObjectURL(created);
      setAddress("");
    };
  }, [file]);
  return address;
}
