import { carroCurto } from "../../catalogue";
import { ganchos, S } from "../../core";
import { salvar } from "../../save";
import { abrir, refresh, toast } from "../../shell";
import { impedeCorrer } from "../../workshop";
import { viagemDoDia } from "../towing/trip";
import { encontroDoDia, notaNPC } from "./meet-cars";
import { diaDeEncontro, PATIO } from "./meet-days";
import { notaDoJogador } from "./meet-score";
import { carroNoPatio, type EstadoDoPatio, estadoPatio, type FimDaNoite } from "./meet-state";
import { poePatioSel } from "./selection";

/** To the yard: on a meet day the player arrives there. */
export function irAoPatio(): void {
  if (diaDeEncontro(S.dia)) chegarNoPatio();
  poePatioSel(null);
  abrir("patio");
}

/** The player comes with the current car, or on foot when it can't run. */
export function chegarNoPatio(): EstadoDoPatio {
  const P = estadoPatio();
  if (P.fim) return P;
  const carro = impedeCorrer(S.cur) ? null : S.cur;
  const primeira = !P.chegou;
  if (!primeira && carro === P.carro) return P;
  Object.assign(P, { chegou: true, carro, capo: false });
  if (primeira) {
    P.idas++;
    S.famaRua += PATIO.fama.chegar;
  }
  if (carro) viagemDoDia("patio");
  if (primeira) {
    const fama = `+${PATIO.fama.chegar} fama na rua.`;
    toast(
      carro
        ? `Você chegou no encontro com o ${carroCurto(carro)}: ${fama}`
        : `Seu carro não está andando: você foi a pé, só para olhar. ${fama}`,
      "ok",
    );
  }
  salvar();
  return P;
}

/** Opens or closes the player's hood, as long as the night goes on. */
export function alternaCapo(): void {
  const P = estadoPatio();
  if (!P.chegou || !carroNoPatio(P) || P.fim) return;
  P.capo = !P.capo;
  salvar();
  ganchos.somUi?.("ok");
  refresh();
}

interface Concorrente {
  vaga: number;
  nome: string;
  car: string;
  nota: number;
  eu: boolean;
}

/** Every car with its hood open, the best first; the player wins a tie. */
function concorrentes(P: EstadoDoPatio): Concorrente[] {
  const lista: Concorrente[] = encontroDoDia()
    .carros.filter(({ capo }) => capo)
    .map((c) => ({ vaga: c.vaga, nome: c.nome, car: c.car, nota: notaNPC(c).total, eu: false }));
  const meu = carroNoPatio(P);
  if (meu && P.capo)
    lista.unshift({
      vaga: PATIO.vagaEu,
      nome: S.piloto.apelido,
      car: meu,
      nota: notaDoJogador(meu).total,
      eu: true,
    });
  return lista.sort((a, b) => b.nota - a.nota);
}

/** The crowd chooses the car of the night. */
export function fecharNoite(): FimDaNoite | null {
  const P = estadoPatio();
  if (!P.chegou || P.fim) return P.fim ?? null;
  const lista = concorrentes(P);
  const [melhor] = lista;
  const lugar = lista.findIndex(({ eu }) => eu) + 1;
  const fama = lugar ? PATIO.fama.capo + (melhor.eu ? PATIO.fama.noite : 0) : 0;
  if (melhor.eu) P.vit++;
  S.famaRua += fama;
  P.fim = { ...melhor, minha: lugar ? lista[lugar - 1].nota : null, lugar, de: lista.length, fama };
  salvar();
  if (melhor.eu) {
    ganchos.somUi?.("ok");
    toast(`O carro da noite é o seu ${carroCurto(melhor.car)}! +${fama} fama na rua.`, "ok");
  } else if (fama) toast(`Capô aberto no encontro: +${fama} fama na rua.`);
  refresh();
  return P.fim;
}
