import { soPista } from "../../catalogue";
import { arredonda, fmt3, type Race, RQ_CONFIG, S } from "../../core";
import { OPC } from "../../platform";
import { motivo201 } from "../../race";
import { alemDaRealidade, PISO_201 } from "../../rules";
import { buildOf } from "../../save";
import { toast } from "../../shell";
import { EMPINA, empinadaMaxCm, empinouSemBarra, LEN, type Sim } from "../../sim";
import { faltaSegPassada, listaFaltaSeg } from "../../workshop";
import { ESTADO } from "../account/cloud-state";
import { confereLiberacao } from "../account/profile";
import { publicar } from "./publish";
import { montaPassada, tempoDe } from "./published-run";

/** Distance over which a run counts; null when it counts nowhere. Track-only cars run the quarter mile alone. */
function distanciaQueVale({ local, dist }: Race): 201 | 402 | null {
  if (!soPista(S.cur)) return 201;
  return local === "pista" && dist > LEN + 1 ? 402 : null;
}

const recusa = (texto: string): void => toast(`Ranking online: ${texto}`, "pe");

/** Why the ranking doesn't take the run, in the order in which the player can do something about it. */
function motivoDeFora(R: Race, s: Sim, et: number, dist: 201 | 402): string | null {
  const b = buildOf(S.cur);
  const longa = dist === 402;
  const final = longa ? s.vFim || s.vmax : s.vmax;
  const impossivel = alemDaRealidade(S.cur, b, et, final * 3.6, dist);
  if (impossivel) return impossivel;
  if (R.local === "pista" && empinouSemBarra(s))
    return `a frente subiu ${Math.round(empinadaMaxCm(s))} cm sem wheelie bar (o limite é ${EMPINA.limite} cm). A passada não entra.`;
  const falta = faltaSegPassada(b, et, (longa ? final : s.v201 || s.vmax) * 3.6, dist);
  if (falta.length)
    return `${fmt3(et)} s sem ${listaFaltaSeg(falta)} não entra. Monte os itens de segurança na Oficina.`;
  if (longa) return null;
  return motivo201() ?? (et < PISO_201 ? `${fmt3(et)} s fica abaixo do piso de ${fmt3(PISO_201)} s dos 201 m.` : null);
}

function ofereceRecorde(R: Race, s: Sim, rt: number | null): void {
  if (!OPC.publicarRanking || !S || R.foul || s.broke || rt === null) return;
  const dist = distanciaQueVale(R);
  const et = dist && arredonda(tempoDe(s, dist) ?? 0, 3);
  const conta = ESTADO.usuario?.id;
  if (!dist || !et || !conta || RQ_CONFIG.beta) return;
  if (S.editado) {
    recusa("este jogo foi mexido fora do jogo e não entra no ranking.");
    void confereLiberacao();
    return;
  }
  const motivo = motivoDeFora(R, s, et, dist);
  if (motivo) {
    recusa(motivo);
    return;
  }
  const linha = montaPassada(R, s, rt, dist);
  if (linha) void publicar(linha, conta);
}

/** Offers a record run to the ranking; whatever goes wrong, the race ends as it would. */
export function recorde(R: Race, s: Sim, rt: number | null): void {
  try {
    ofereceRecorde(R, s, rt);
  } catch (e) {
    console.warn("[online] recorde", e);
  }
}
