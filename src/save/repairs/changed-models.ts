import { linha, type Save } from "../../core";

/** Old model id → the id that replaced it. */
export const TROCA_CARRO: Readonly<Record<string, string>> = {
  fernao_lida: "fernao_sedan",
  imperial_sedan: "imperial_cupe",
};

const idAtual = (id: string): string => linha(TROCA_CARRO, id) ?? id;

/** Moves what the save keeps under old model ids to the present ones. */
export function migrarCarros(s: Save): Save {
  for (const [velho, novo] of Object.entries(TROCA_CARRO)) {
    for (const mapa of [s.builds, s.tunes, s.cond] as Record<string, object>[]) {
      if (!Object.hasOwn(mapa, velho)) continue;
      mapa[novo] ??= mapa[velho];
      delete mapa[velho];
    }
    delete s.puxada[velho];
  }
  s.owned = [...new Set(s.owned.map(idAtual))];
  s.cur = idAtual(s.cur);
  for (const [chave, tempo] of Object.entries(s.records)) {
    const [carro, lugar] = chave.split(":");
    if (idAtual(carro) === carro) continue;
    const nova = `${idAtual(carro)}:${lugar}`;
    s.records[nova] = Math.min(s.records[nova] ?? tempo, tempo);
    delete s.records[chave];
  }
  if (s.cliente) s.cliente.car = idAtual(s.cliente.car);
  // The daily board is built anew after every load.
  s.quadro = null;
  return s;
}
