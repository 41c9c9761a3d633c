/*
 * Wraps the login schema for react-hook-form, with messages in the language of the given `t`.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { TFunction } from "i18next";
import { loginSchema } from "./authSchemas";

export const loginResolver = (t: TFunction) => zodResolver(loginSchema(t));
