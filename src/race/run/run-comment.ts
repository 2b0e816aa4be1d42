import { type Race, fmt2, fmt3, S } from "../../core";
import { alimInj } from "../../catalogue";
import { erroDeTroca } from "./shift-errors";
import { nomeReserv, type PrevisaoET, reservNecessario, type Sim } from "../../sim";
import { etPrevisto, previsaoDaCorrida } from "../entry/predicted-run";
import { arEChaoDificil } from "../entry/prepare";
import { trocouPatinando } from "../controls/shifts";
import { corrida, race } from "../state";

function semCombustivel({ id, b, t, broke }: Sim): string {
  const pede = reservNecessario(id, b, t);
  const q = nomeReserv(pede === "serie" ? "cash" : pede);
  return broke
    ? `Quebrou de mistura pobre: faltou combustível na arrancada, o pescador puxou ar e a pressão de combustível caiu. Esse carro pede um ${q}.`
    : `Faltou combustível na arrancada: o pescador puxou ar, a pressão de combustível caiu e a mistura empobreceu. Esse carro pede um ${q}. Insistir assim esquenta e quebra o motor.`;
}

function quebrou({ faltouBomba, broke, quebrouCx, cor, E }: Sim): string {
  if (quebrouCx) {
    return "Escuta: foi o câmbio. O motor manda mais torque do que a caixa aguenta. Conserta e, antes de voltar, tira força ou põe caixa mais forte.";
  }
  if (cor?.arrebentou) {
    return "Foi a correia: velha, ou girando acima do que aguenta. A retífica põe uma nova. Correia mais forte ou corte mais baixo, senão arrebenta de novo.";
  }
  if (E.diesel) {
    return "Quebrou. No diesel é débito demais: esquenta o escape e força o motor. Antes de voltar pra pista, fecha a bomba um pouco e confere a EGT no dinamômetro.";
  }
  return faltouBomba && broke?.includes("pistão furado")
    ? "Quebrou por falta de combustível: a bomba não dava conta do que o motor pedia e a mistura empobreceu. Bomba maior (e o reservatório, se a Oficina pedir) antes de voltar pra pista."
    : "Quebrou. Antes de voltar pra pista, puxa no dinamômetro e olha a lambda e o ponto. Mistura pobre com pressão não perdoa.";
}

function rolando(rt: number | null): string {
  if (rt === null) return "Acelerou antes da hora. Conta as buzinas: uma, duas, e só pisa na terceira.";
  if (rt > 0.45) return "Dormiu na buzina. Pé já encostado no acelerador e ouvido na terceira.";
  return "No rolando não tem 60 pés: vale a reação e o fôlego do motor em cima. Relação mais longa e pressão cheia ajudam.";
}

function semReacao({ pneuFora }: Race): string {
  return pneuFora
    ? "Burnout demais estoura o pneu. Solta o acelerador assim que ele chegar no verde."
    : "Soltou antes do verde. Espera a última âmbar apagar.";
}

const largouCedo = ({ E }: Sim, { fase2sLargada }: Race): string =>
  `Soltou com o ${E.step3 ? "PRE-STAGE" : "2-step"} ainda na fase ${fase2sLargada} de 4: ` +
  `${E.turbo ? "a turbina não tinha enchido" : "o corte ainda não tinha firmado o giro"}. Segura o pé no fundo até o verde.`;

/** A slow start, s to 60 ft, and how much more than this car needs it takes to be the driver's. */
const T60_FRACO = 2.7;
const FOLGA_T60 = 1.08;

/** What the car can do in the weather of the race. */
export const podeFazer = ({ id, b, t }: Sim, R: Race): PrevisaoET =>
  previsaoDaCorrida(id, b, t, R.local, R.dist, arEChaoDificil(R));

/** Slow cars take that long by themselves, and quicker ones in the rain; a shift on the way is a fault of its own. */
const saiuFraco = (s: Sim, R: Race): boolean =>
  s.t60 !== null &&
  s.t60 > T60_FRACO &&
  !R.trocas.some(({ baixo, t }) => !baixo && t < s.t60!) &&
  s.t60 > podeFazer(s, R).t60 * FOLGA_T60;

/** Time left on the track by which shifts are worth a word, s. */
const SOBROU = 0.25;
/** A reaction that is worth a word after any run, s. */
const LENTA = 0.35;
const DEMOROU = "Demorou pra soltar. Fica de olho na última âmbar e solta assim que o verde acender.";

const TROCOU = {
  patinando: "O tempo ficou na troca: o pneu ainda patinava e o giro caiu. Alivia o pé até ele agarrar, e aí troca.",
  corte: "O tempo ficou nas trocas: no corte o motor não empurra. Troca assim que o shift light acender.",
  cedo: "O tempo ficou nas trocas: cedo demais, o giro cai fora da força. Espera o shift light acender.",
  pe: "O tempo ficou nas trocas: com o pé cravado o giro dispara e a marcha demora. Alivia o pé na troca.",
};

/** The driver's worst habit with the gears, when the run was slower than the car. */
function trocouMal(s: Sim, R: Race): string | null {
  const erro = R.trocas.some((t) => !t.baixo && trocouPatinando(t, s.t.shift)) ? "patinando" : erroDeTroca(R, s);
  const et = s.tFim ?? s.t201;
  return erro && et !== null && et > etPrevisto(podeFazer(s, R), R.dist) + SOBROU ? TROCOU[erro] : null;
}

/** The tyres as they ran: the game's own have cooled since, and the day may have passed. */
const saidaFraca = ({ pn, b, cx }: Sim): string =>
  (pn?.temp ?? 0) < 0.4 && b.pneu !== "rua"
    ? "Patinou na saída com pneu frio. Faz um burnout antes de alinhar."
    : `Os primeiros 18 metros foram fracos. Se patinou, baixa a calibragem${cx.conv ? "" : ", aumenta a rampa da embreagem"} ou tira ponto na 1ª. É tudo em Acerto no box.`;

const ficouPobre = ({ b }: Sim, { lamMax }: Race): string =>
  `A lambda subiu até ${fmt2(lamMax)} com pressão. Isso é pobre: enriquece ${
    alimInj(b.alim) ? "o mapa principal na faixa de pressão que você usou" : "com um gicleur principal maior"
  }.`;

/** Ahead by less than this no car counts as the quicker one, s. */
const IGUAIS = 0.05;

/** How far the player was behind at the line, s, by start, driving and car; null where times don't decide. */
function atraso(s: Sim, R: Race, rt: number): Record<"largada" | "volante" | "carro" | "total", number> | null {
  const { rival, dist } = R;
  const et = s.tFim ?? s.t201;
  if (!rival || rival.rt < 0 || rival.etTxt || corrida?.bracket || et === null) return null;
  const podia = etPrevisto(podeFazer(s, R), dist);
  const largada = rt - rival.rt;
  return { largada, volante: et - podia, carro: podia - rival.et, total: largada + et - rival.et };
}

/** What decided a lost race; null after one that was won. */
function porQuePerdeu(partes: ReturnType<typeof atraso>): "largada" | "volante" | "carro" | null {
  if (!partes || partes.total <= 0) return null;
  if (partes.largada >= Math.max(partes.volante, partes.carro)) return "largada";
  return partes.volante >= partes.carro || partes.carro < IGUAIS ? "volante" : "carro";
}

const sofreu = ({ E }: Sim): string =>
  E.diesel
    ? "Andou, mas o motor sofreu. Fecha um pouco o débito da bomba ou tira avanço, que o escape esfria."
    : "Andou, mas o motor sofreu. Tira um pouco de avanço ou enriquece a mistura onde a turbina enche.";

const boaPassada = ({ E }: Sim): string =>
  E.turbo
    ? "Boa passada. Agora é lapidar: relação, rotação de largada e pressão por marcha. O datalog mostra onde perdeu."
    : "Boa passada. Agora é lapidar: relação e rotação de largada. O datalog mostra onde perdeu.";

/** How a race was won; null where times didn't decide. */
export function comoGanhou(s: Sim, rt: number | null): string | null {
  const partes = rt === null ? null : atraso(s, race!, rt);
  if (!partes || partes.total >= 0) return null;
  const folga = fmt2(-partes.total);
  return partes.largada < 0
    ? `Ganhou por ${folga} s, na frente desde a largada.`
    : `Ganhou por ${folga} s, mesmo saindo atrás.`;
}

/** Who starts late time and again hears whether it gets better; `rt` is noted already. */
export function comoLargou(rt: number | null): string | null {
  const antes = S.reacoes?.at(-2) ?? 0;
  if (rt === null || rt <= LENTA || antes <= LENTA) return null;
  const diferenca = fmt2(Math.abs(antes - rt));
  return rt < antes ? `Largou ${diferenca} s melhor que na última.` : `Largou ${diferenca} s pior que na última.`;
}

/** The mentor's comment on a run: the first that fits, the gravest first. */
export function dicaCorrida(s: Sim, rt: number | null): string {
  const R = race!;
  if (s.reservFalhou) return semCombustivel(s);
  if (s.broke) return quebrou(s);
  if (R.rolando) return rolando(rt);
  if (rt === null) return semReacao(R);
  if (R.escape) return "Freia depois da chegada! A área de escape acaba, e a funilaria cobra.";
  if (R.picoDuty > 0.9) {
    return `Os bicos chegaram a ${Math.round(R.picoDuty * 100)}% de duty: faltou combustível. Bico maior ou menos pressão.`;
  }
  // A diesel always runs lean.
  if (R.lamMax > 0.93 && s.E.turbo && !s.E.diesel) return ficouPobre(s, R);
  if (R.fase2sLargada >= 1 && R.fase2sLargada <= 3) return largouCedo(s, R);
  const partes = atraso(s, R, rt);
  const porque = porQuePerdeu(partes);
  if (rt > LENTA && (!porque || porque === "largada")) return DEMOROU;
  if (porque === "largada") {
    return `Essa se perdeu na largada: reação de ${fmt3(rt)} s contra ${fmt3(R.rival!.rt)} s. Solta assim que o verde acender.`;
  }
  if (porque !== "carro" && saiuFraco(s, R)) return saidaFraca(s);
  if (s.risk > 50) return sofreu(s);
  if (porque === "carro") {
    return `O carro rival anda mais que o seu: ${fmt2(partes!.carro)} s. Aí é potência, tração ou menos peso.`;
  }
  return trocouMal(s, R) ?? (rt > LENTA ? DEMOROU : boaPassada(s));
}
