/** For `setSearchParams`: the address's parameters but one, which has done its work. */
export function withoutParameter(name: string) {
  return (parameters: URLSearchParams) => {
    parameters.delete(name);
    return parameters;
  };
}
