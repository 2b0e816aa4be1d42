import { clamp, ganchos } from "../../core";
import { OPC } from "../../platform";
import { corridaPausada, race } from "../../race";
import { A, AC, AUDIO_FALHOU, FOLGA_SOMA, janela, master, modo, VOZ_MOTOR } from "../../shell";
import { espirro, estalo } from "../engine/old-shots";
import { motorAntigo, nivelAntigo, tomAntigo } from "../engine/old-synth";
import { MOTOR_OK, motorParam } from "../engine/voice-node";
import { MUS } from "../music/music-state";
import { musicaTick } from "../music/player";
import { type MotorOuvido, motorOuvido } from "./engine-heard";
import { desliza } from "./levels";
import { ruidoDaEstrada, ruidoDosPneus } from "./road-noise";

declare module "../../shell/sound" {
  interface NosDeAudio {
    /** Last speed of the engine, and when it went silent: it fades out at that pitch. */
    rpmUlt?: number;
    offEm?: number;
  }
}

/** An engine that was switched off keeps its pitch for so long, s. */
const SEGURA = 0.5;
/** The blow-off valve opens. */
const BOV = 0.2;

/** The engine as it fades out: at its last speed, without load. */
function apagando(m: MotorOuvido, ligado: boolean): MotorOuvido {
  if (ligado) {
    A.rpmUlt = m.rpm;
    A.offEm = undefined;
    return m;
  }
  const parado = { ...m, rpm: 0, carga: 0, boost: 0, corte: 0 };
  if (!A.rpmUlt) return parado;
  A.offEm ??= AC!.currentTime;
  if (AC!.currentTime - A.offEm < SEGURA) return { ...parado, rpm: A.rpmUlt };
  A.rpmUlt = 0;
  return parado;
}

function falaComVoz(m: MotorOuvido, ligado: boolean, abriu: boolean): void {
  const { som, lenta, grande } = m;
  const { alivio, ...perfil } = som;
  motorParam({
    ...perfil,
    ...m.cx,
    rpm: m.rpm,
    carga: m.carga,
    boost: m.boost,
    bravo: m.bravo,
    caca: lenta?.caca ?? 0,
    pesa: lenta?.pesa ?? 0,
    lisa: lenta?.lisa ?? 0,
    falhaL: lenta?.falha ?? 0,
    corte: m.corte,
    wg: m.wg,
    vol: ligado ? (VOZ_MOTOR * OPC.volMotor) / 100 : 0,
  });
  motorParam({ blwRel: grande?.rel ?? 0, blwTam: grande?.tam ?? 0, blwPar: grande?.par ? 1 : 0 });
  if (!alivio || !abriu) return;
  if (m.boost > 0.45 || som.comp) motorParam({ tipo: "espirro", forca: clamp(m.boost / 1.2 + 0.4, 0.5, 1.4) });
  else motorParam({ tipo: "flauta", forca: 0.8 });
}

/** The blow-off and the pops that the older sound plays, also while the voice still loads. */
function tirosAntigos({ som, boost, corte }: MotorOuvido, ligado: boolean, abriu: boolean): void {
  if (som.turbo && abriu) espirro(clamp(boost + 0.6, 0.4, 1.4));
  if (ligado && corte && Math.random() < (som.turbo ? 0.5 : 0.25)) estalo(0.6 + 0.5 * Math.random());
}

/** How loud the music may be beside the engine. */
function abaixaMusica({ rpm, carga }: MotorOuvido): number {
  if (modo === "corrida" && race) {
    if (corridaPausada(race)) return 0.6;
    if (race.fase === "run" || race.fase === "tree" || race.fase === "rolando") return 0.12;
    return race.fase === "burnout" ? 0.22 : 0.6;
  }
  const ronca = modo === "hub" && rpm > 1400 && carga > 0.3;
  const roda = janela === "dyno" ? ganchos.motorNoDino?.().rpm : ganchos.motorLivreAtivo?.()?.ativo;
  return ronca && roda ? 0.25 : 1;
}

/** Sets every level of the graph, once a frame. */
export function audioTick(): void {
  if (!AC || AUDIO_FALHOU) return;
  const ouvido = motorOuvido();
  const ligado = !!OPC.som && ouvido.rpm > 0;
  desliza(master?.gain, OPC.som ? (OPC.vol / 100) * FOLGA_SOMA : 0, 0.05);
  const abriu = ouvido.bov > BOV && !((A.bovAnt ?? 0) > BOV);
  A.bovAnt = ouvido.bov;
  const m = apagando(ouvido, ligado);
  if (MOTOR_OK) falaComVoz(m, ligado, abriu);
  else {
    if (!A.motorPend) motorAntigo();
    tomAntigo(ouvido);
    nivelAntigo(m, ligado);
    tirosAntigos(ouvido, ligado, abriu);
  }
  ruidoDaEstrada(ouvido.v);
  MUS.abaixa = abaixaMusica(ouvido);
  musicaTick();
  ruidoDosPneus(ouvido.canta);
}
