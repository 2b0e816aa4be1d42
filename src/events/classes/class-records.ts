import { arredonda, type Build, linha, S, type Tune } from "../../core";
import { categoriaDe } from "../../rules";

declare module "../../core/records" {
  interface Save {
    /** Best 201 m time of a car in each class it has raced in, s, by "unit:venue:class". */
    recCat?: Record<string, number>;
  }
}

/** Keeps a time that beats the record of the car's class at a place; true when it did. The caller saves. */
export function recordeCategoria(id: string, local: string, et: number, b: Build, t: Tune): boolean {
  const cat = S && categoriaDe(id, b, t);
  if (!cat) return false;
  S.recCat ??= {};
  const chave = `${id}:${local}:${cat.cod}`;
  const recorde = linha(S.recCat, chave) ?? Infinity;
  if (et >= recorde) return false;
  S.recCat[chave] = arredonda(et, 3);
  return true;
}
