/**
 * Readies a kind of record for fractions in all of its numbers. A browser lays a field out for the first kind of value
 * that it sees there, and throws compiled code away each time that a whole number turns into a fraction, or null into
 * a number: the first run of a car would lose the compiled step dozens of times. It is enough to show it one record of
 * the kind, for as long as that one lives. `marcas` are the fields that hold null until they get a number.
 */
export function molde<T extends object>(marcas: readonly (keyof T)[] = []): (registro: T) => T {
  let primeiro: T | null = null;
  return (registro) => {
    if (primeiro) return registro;
    primeiro = registro;
    const r = registro as Record<keyof T, unknown>;
    const campos = (Object.keys(r) as (keyof T)[]).filter(
      (campo) => typeof r[campo] === "number" || marcas.includes(campo),
    );
    for (const campo of campos) {
      const v = r[campo];
      r[campo] = 0.5;
      r[campo] = v;
    }
    return registro;
  };
}
