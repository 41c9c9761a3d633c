/*
 * Shows the form fields bound to one form that is never submitted. Values typed in live in that
 * form's state, whereas the error messages are fixed props and stay whatever is entered.
 */
import { Clock } from "lucide-react";
import { useForm } from "react-hook-form";
import { DateTimeField } from "../../ui/DateTimeField/DateTimeField";
import { FormCheckbox } from "../../ui/FormCheckbox/FormCheckbox";
import { FormInput } from "../../ui/FormInput/FormInput";
import { FormSelect } from "../../ui/FormSelect/FormSelect";
import { MARKETS } from "./sampleOptions";

export function Fields() {
  // Each default has the shape its field works with: the multiple select starts from an array, the
  // single one from an empty string, and the checkbox from a boolean. The fee is text too, and its
  // 5 lies below the range named in the sample error.
  const { control } = useForm({
    defaultValues: {
      name: "",
      fee: "5",
      about: "",
      time: "",
      market: "",
      markets: ["Crypto", "Shares"],
      start: "",
      rules: false,
    },
  });
  // The names must match the defaults above. The "Type" select is the exception: it gets a value
  // directly instead of the form's control.
  return (
    <>
      <FormInput
        control={control}
        name="name"
        label="Battle name"
        placeholder="At least 3 characters"
        required
      />
      <FormInput
        control={control}
        name="fee"
        label="Entry fee"
        type="decimal"
        error={{ message: "Must be between 10 and 10000" }}
      />
      <FormInput control={control} name="about" label="Description" type="textarea" rows={2} autoGrow />
      <FormInput
        control={control}
        name="time"
        label="Time"
        type="time"
        use24HourFormat
        showTimePicker
        iconEnd={<Clock className="icon" />}
      />
      <FormSelect control={control} name="market" label="Market" placeholder="Select" options={MARKETS} />
      <FormSelect control={control} name="markets" label="Markets" options={MARKETS} multiple />
      <FormSelect label="Type" value="Public" options={[{ value: "Public", label: "Public" }]} disabled />
      <DateTimeField control={control} name="start" label="Starts" required timeLimit />
      <FormCheckbox
        control={control}
        name="rules"
        text="I accept the"
        linkText="rules"
        link="/"
        error={{ message: "Accept the rules first" }}
      />
    </>
  );
}
