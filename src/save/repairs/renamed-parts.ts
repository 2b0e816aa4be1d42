import type { Save } from "../../core";

/** The one suspension of older saves became two: loose units count as rear ones, the wear as both. */
export function migrarV09(s: Save): void {
  for (const item of [...s.estoque, ...s.carrinho]) if (item.cat === "susp") item.cat = "suspR";
  for (const doCarro of Object.values(s.cond)) {
    if (doCarro.susp === undefined) continue;
    doCarro.suspR = doCarro.suspF = doCarro.susp;
    delete doCarro.susp;
  }
}

/** Rims became a collection: a pair owned once fits any number of cars. */
export function migrarRodas(s: Save): void {
  if (s.rodas) return;
  const soltas = [...s.estoque, ...s.entregas.flatMap((e) => e.itens)].filter((item) => item.cat === "roda");
  const montadas = Object.values(s.builds).flatMap((b) => [b.roda, b.rodaL]);
  const todas = ["aco", ...montadas, ...soltas.map((item) => item.id)];
  s.rodas = [...new Set(todas.filter((id): id is string => !!id))];
  s.estoque = s.estoque.filter((item) => item.cat !== "roda");
  for (const entrega of s.entregas) entrega.itens = entrega.itens.filter((item) => item.cat !== "roda");
}
