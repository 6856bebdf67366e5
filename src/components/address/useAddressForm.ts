import { useEffect } from "react";
import { type Resolver, useForm } from "react-hook-form";
import type { AddressFormValues } from "./addressValues";

/** The form for a stored address. Until the user changes something it follows what others of the household store. */
export function useAddressForm(stored: AddressFormValues, resolver?: Resolver<AddressFormValues>) {
  const form = useForm<AddressFormValues>({ mode: "all", defaultValues: stored, resolver });
  const { isDirty } = form.formState;
  const newest = JSON.stringify(stored);
  useEffect(() => {
    if (!isDirty) form.reset(JSON.parse(newest));
  }, [form, isDirty, newest]);
  return form;
}
