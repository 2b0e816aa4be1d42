import type { ObjetivoMissao } from "../../story_content";
import { S } from "../../core";
import { buildOf, tuneOf } from "../../save";
import { refresh } from "../../shell";
import { copia } from "../../sim";
import { zeDaNumero } from "../bench/service-steps";
import { type AlvoAula, diagnosticoEmPartes } from "../tutor/diagnosis";
import { maiuscula } from "../tutor/display-texts";
import { puxadaConfere } from "../tutor/pull-summary";
import { jaOuDepois } from "../tutor/soon";
import { ajusteExatoEmPartes } from "./exact-setting";
import { type Entrada, irDyno, irMexer } from "./ways";

/** What keeps the last pull of the current car from its target; null when nothing does. */
function* correcaoEmPartes(alvo: AlvoAula): Generator<void, Entrada | null> {
  const id = S.cur;
  const [b, t] = [{ ...buildOf(id) }, copia(tuneOf(id))];
  const d = yield* diagnosticoEmPartes(id, b, t, alvo);
  if (d.ok || !d.problemas.length) return null;
  const [p] = d.problemas;
  const exato = zeDaNumero(false) ? yield* ajusteExatoEmPartes(id, b, t, d) : null;
  return { ...irMexer(p.onde), ...exato, txt: `Última puxada: ${p.txt}. ${exato?.txt ?? `${maiuscula(p.acao)}.`}` };
}

/** On the way to a pull that a mission wants of the current car. */
export function passoDyno({ txt, cv, limpo }: ObjetivoMissao<"dyno">): Entrada {
  const id = S.cur;
  const px = Object.hasOwn(S.puxada, id) ? S.puxada[id] : null;
  const puxa = { txt, ...irDyno() };
  if (!px?.length) return puxa;
  if (!puxadaConfere(id, buildOf(id), tuneOf(id), px)) {
    const meta = cv ? ` (meta: ${cv} cv${limpo ? " limpos" : ""})` : "";
    return { ...puxa, txt: `O acerto mudou desde a última puxada: puxe de novo${meta}.` };
  }
  return jaOuDepois(correcaoEmPartes({ cv, limpo }), () => refresh()) ?? puxa;
}

export const passoAcerto = ({ txt }: ObjetivoMissao<"acerto">): Entrada => ({
  txt: `${txt}.`,
  ...irMexer({ j: "oficina", sel: "alim" }),
});
