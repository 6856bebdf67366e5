// Stands in for the parts of the validation library that the app doesn't use. Each schema asks for these two.
export const createToJSONSchemaMethod = () => undefined;
export const createStandardJSONSchemaMethod = () => undefined;
