import { S } from "../../core";
import { EVENTOS, type EventoHistoria } from "../../events";
import { nomeAposta, nomePeca } from "./part-bet";
import { textoChuva } from "./wet-street";

const REGRA: Readonly<Record<string, string>> = {
  serie: "Melhor de três: ganha quem vencer duas passadas na mesma noite. O dia só passa no fim da série.",
  bracket:
    "Bracket: cada um crava o seu tempo na tela da largada. Quem cravou mais alto sai antes; quem andar abaixo do cravado perde.",
  unica: "Uma passada só.",
};

/** How a race is run. */
export const descFormato = ({ formato = "unica", dist, noprep }: EventoHistoria): string =>
  REGRA[formato] + (dist === 402 ? " Nos 402 m." : "") + (noprep ? " Pista sem cola (no-prep)." : "");

/** What a race's card says today; `base` is what it always says. */
export function descEvento(id: string, base: string): string {
  if (!S) return base;
  const { formato, chuva, peca } = EVENTOS[id];
  const { serie } = S;
  const partes: (string | false | undefined)[] =
    serie?.ev === id
      ? [
          serie.alvo > 1 ? `Placar da noite: você ${serie.eu} x ${serie.ele}.` : "Corrida combinada, falta correr.",
          !!serie.aposta?.minha && `A sua aposta (${nomeAposta(serie.aposta.minha)}) está separada.`,
        ]
      : [
          formato === "serie" && !/melhor de três/i.test(base) && "Melhor de três na mesma noite.",
          chuva && textoChuva(),
          peca && `Ele aposta ${nomePeca(peca)}.`,
        ];
  return [base, ...partes].filter(Boolean).join(" ");
}

/** From here on the cards of these races follow the game; races that join later keep their text. */
export function instalaDescricoes(): void {
  for (const [id, ev] of Object.entries(EVENTOS)) {
    if (!ev.formato && !ev.chuva && !ev.peca) continue;
    const base = ev.desc;
    Object.defineProperty(ev, "desc", { get: () => descEvento(id, base), enumerable: true, configurable: true });
  }
}
