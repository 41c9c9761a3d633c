/*
 * Renders a search field with an icon and a clear button, its text held by the caller through
 * `value` and `onChange`.
 */
import { Search, X } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { Input, SearchField } from "react-aria-components/SearchField";
import "./SearchInput.css";
import "../Button/BaseButton.css";
import "../IconButton/IconButton.css";
import "../Field/Field.css";

interface SearchInputProps {
  value: string;
  onChange: (text: string) => void;
  /** Enter was pressed. */
  onSubmit?: () => void;
  placeholder?: string;
  className?: string;
}

/** Escape and the cross empty the field. */
export function SearchInput({ value, onChange, onSubmit, placeholder, className = "" }: SearchInputProps) {
  // The placeholder is also the accessible name, as there is no visible label. The button needs no
  // handler of its own: `SearchField` supplies the clearing to the `Button` inside it.
  return (
    <SearchField
      className={`search-input field__frame ${className}`}
      aria-label={placeholder}
      value={value}
      onChange={onChange}
      onSubmit={onSubmit}
    >
      <Search className="icon" />
      <Input className="field__input" placeholder={placeholder} />
      <Button className="icon-button search-input__clear">
        <X className="icon" />
      </Button>
    </SearchField>
  );
}
