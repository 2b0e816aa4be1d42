import { aeroOculto, PARTS, part, type Peca, pecaDesligada } from "../../../catalogue";
import { rng, S } from "../../../core";
import type { Desmanche, ItemDesmanche } from "../../../save";

/** A yard stays for so many days. */
export const DIAS_DO_PATIO = 3;

const PECAS_NO_PATIO = 6;

/** Never among the used parts. */
const FORA = [
  ...["roda", "visual", "peso", "comb", "gp", "ga", "tinta"],
  ...["dif", "motor", "tracao", "caixaAr", "chassi"],
];

/** What can stand in the yard: no jobs, nothing that is used up, and no second trailer. */
function podeVender(cat: string, p: Peca): boolean {
  const fora = FORA.includes(cat) || p.servico || p.consumivel || pecaDesligada(cat, p.id) || aeroOculto(cat, p.id);
  return !fora && p.preco > 0 && p.nv <= S.nivel && !(cat === "carretinha" && S.carretinha);
}

function pecaUsada(sorte: () => number, cat: string, { id, preco }: Peca): ItemDesmanche {
  const usado = Math.round((preco * (0.42 + sorte() * 0.2)) / 50) * 50;
  const piso = Math.round((preco * 0.4) / 10) * 10 + 50;
  return { cat, pid: id, preco: Math.max(usado, piso), cond: 62 + Math.round(sorte() * 30) };
}

/** A part left the game, or the player got a trailer elsewhere. */
const sumiu = ({ cat, pid, vendida }: ItemDesmanche): boolean =>
  aeroOculto(cat, pid) || (cat === "carretinha" && !!S.carretinha && !vendida);

/** The scrapyard's stock: the same for three days, then a new one. */
export function gerarDesmanche(): Desmanche {
  if (S.desm && S.dia - S.desm.dia < DIAS_DO_PATIO) {
    S.desm.itens = S.desm.itens.filter((item) => !sumiu(item));
    return S.desm;
  }
  const sorte = rng(S.dia * 104729 + 7);
  const pecas = Object.entries(PARTS).flatMap(([cat, lista]) =>
    lista.filter((p) => podeVender(cat, p)).map((p) => ({ cat, p })),
  );
  const itens: ItemDesmanche[] = [];
  while (pecas.length && itens.length < PECAS_NO_PATIO) {
    const [{ cat, p }] = pecas.splice(Math.floor(sorte() * pecas.length), 1);
    itens.push(pecaUsada(sorte, cat, p));
  }
  return (S.desm = { dia: S.dia, itens });
}

/** The catalogue's record of a used part. */
export const pecaDoPatio = ({ cat, pid }: ItemDesmanche): Peca | undefined => part(cat, pid);
