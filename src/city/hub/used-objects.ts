import { S, type Save } from "../../core";
import { salvar } from "../../save";

/** Ids of the objects that stop standing out once they were pressed. */
export const OBJ_IDS = [
  ...["pc", "cal", "carro", "note", "ferr", "chaves", "trofeus", "casa", "pneus", "portao", "tela", "quadro"],
  ...["rolos", "tedim", "sec", "treino", "placar", "galera", "ar", "avenida", "giovani", "pilha", "radio", "patio"],
] as const;

export const objUsado = (id: string): boolean => !!S && Object.hasOwn(S.usouObj, id);

export function marcaUsoObj(id: string): void {
  if (!S || objUsado(id)) return;
  S.usouObj = { ...S.usouObj, [id]: 1 };
  salvar();
}

const jaJogou = (s: Save): boolean =>
  s.dia > 1 ||
  s.stats?.corridas > 0 ||
  s.stats?.gastos > 0 ||
  s.owned?.length > 1 ||
  Object.values(s.mis ?? {}).some((m) => m.estado === "feita");

/** What a save from before the marks counts as used: nothing in a new game, else all that its player must know. */
export function usoObjDoSave(s: Save): Record<string, 1> {
  if (!jaJogou(s)) return {};
  const comprou = s.pedidos > 0 || s.stats?.gastos > 0 || s.entregas?.length > 0 || s.estoque?.length > 0;
  const nunca = new Set<string>();
  if (!(s.owned?.length >= 2)) nunca.add("chaves");
  if (!comprou) nunca.add("pc");
  return Object.fromEntries(OBJ_IDS.filter((id) => !nunca.has(id)).map((id) => [id, 1]));
}
