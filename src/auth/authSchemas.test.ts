/*
 * Runs a table of form values through the four schemas and compares the message of the first issue
 * with the expected one. `undefined` stands for values that are accepted. Several rows come in
 * pairs around a limit or a difference between two forms, such as a weak password that login
 * accepts and sign-up refuses.
 */
import { expect, test } from "vitest";
import { translator } from "../i18n/translator";
import { loginSchema, newPasswordSchema, signUpSchema, verifyAccountSchema } from "./authSchemas";

/**
 * The expected messages are English, so the translator has to give English by the time the table
 * is built.
 */
const t = translator.t;
const password = "Arena!2026";
const country = "Malta";

test.each([
  [loginSchema(t), { email: "", password, captchaToken: "" }, "This field is required"],
  [loginSchema(t), { email: "  ann@example.com ", password, captchaToken: "" }, undefined],
  [loginSchema(t), { email: "ann@example", password, captchaToken: "" }, "Invalid email"],
  [loginSchema(t), { email: `${"a".repeat(243)}@example.com`, password, captchaToken: "" }, undefined],
  [
    loginSchema(t),
    { email: `${"a".repeat(244)}@example.com`, password, captchaToken: "" },
    "Email must be at most 255 characters",
  ],
  [loginSchema(t), { email: "ann@example.com", password: "arena2026", captchaToken: "" }, undefined],
  [loginSchema(t), { email: "ann@example.com", password: "", captchaToken: "" }, "This field is required"],
  [signUpSchema(t), { email: "ann@example.com", password: "arena2026", country }, "Invalid password"],
  [loginSchema(t), { email: "ann@refused-1.example", password, captchaToken: "" }, undefined],
  [signUpSchema(t), { email: "ann@Refused-1.example", password, country }, "Proton mail is not supported"],
  [signUpSchema(t), { email: "ann@example.com", password, country: " " }, "This field is required"],
  [verifyAccountSchema(t), { email: "ann@example.com", code: " 123456 " }, undefined],
  [verifyAccountSchema(t), { email: "ann@example.com", code: "12345a" }, "Invalid code format"],
  [newPasswordSchema(t), { password, confirmPassword: "" }, "This field is required"],
  [newPasswordSchema(t), { password, confirmPassword: "Arena!2027" }, "Passwords do not match"],
  [newPasswordSchema(t), { password, confirmPassword: password }, undefined],
])("form %#", (schema, values, message) => {
  // Accepted values have no `error`, so the optional chain gives `undefined`, which matches those
  // rows.
  expect(schema.safeParse(values).error?.issues[0]?.message).toBe(message);
});
