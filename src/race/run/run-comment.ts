import { arredonda, type Race, fmt2, S } from "../../core";
import { alimInj } from "../../catalogue";
import { frase } from "../../i18n";
import { culpaDoCalor } from "../../powertrain";
import { LEN, nomeReserv, reservNecessario, type Sim } from "../../sim";
import { etPrevisto } from "../entry/predicted-run";
import { corrida, race } from "../state";
import { piorTroca } from "./shift-errors";
import { atraso, ondeFicou, perdeuNaLargada, perdeuNoTempoCravado, podeFazer, porQuePerdeu, TROCOU } from "./why-lost";

function semCombustivel({ id, b, t, broke }: Sim): string {
  const pede = reservNecessario(id, b, t);
  const q = nomeReserv(pede === "serie" ? "cash" : pede);
  return broke
    ? `Quebrou de mistura pobre: faltou combustível na arrancada, o pescador puxou ar e a pressão de combustível caiu. Esse carro pede um ${q}.`
    : `Faltou combustível na arrancada: o pescador puxou ar, a pressão de combustível caiu e a mistura empobreceu. Esse carro pede um ${q}. Insistir assim esquenta e quebra o motor.`;
}

function quebrou(s: Sim): string {
  const { faltouBomba, broke, quebrouCx, quebrouCorreia, E } = s;
  if (quebrouCx) {
    return "Escuta: foi o câmbio. O motor manda mais torque do que a caixa aguenta. Conserta e, antes de voltar, tira força ou põe caixa mais forte.";
  }
  if (quebrouCorreia) {
    return "Foi a correia: velha, ou girando acima do que aguenta. A retífica põe uma nova. Correia mais forte ou corte mais baixo, senão arrebenta de novo.";
  }
  if (E.diesel) {
    return "Quebrou. No diesel é débito demais: esquenta o escape e força o motor. Antes de voltar pra pista, fecha a bomba um pouco e confere a EGT no dinamômetro.";
  }
  if (broke === culpaDoCalor(s)) {
    return "Quebrou, e não foi a mistura. Antes de voltar pra pista, confere água, óleo e temperatura na Oficina, em Arrefecimento e óleo.";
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

function semReacao({ pneuFora, local }: Race): string {
  if (pneuFora) return "Burnout demais estoura o pneu. Solta o acelerador assim que ele chegar no verde.";
  return local === "rua"
    ? "Soltou antes do verde. Espera a lâmpada ficar verde."
    : "Soltou antes do verde. Espera a última âmbar apagar.";
}

/** The car never reached the line, or without a time. */
function semChegada({ pn, emp }: Sim): string {
  if (pn?.estourou)
    return "Pneu estourado acaba com a passada. Olha o desgaste e a pressão dele antes de voltar pra pista.";
  return emp?.quebrou
    ? "A frente subiu demais e a suspensão não aguentou a queda. Monta a wheelie bar ou segura a frente no acerto."
    : "Essa não chegou ao fim. Segura o acelerador no fundo até passar a linha.";
}

const largouCedo = ({ E }: Sim, { fase2sLargada }: Race): string =>
  `Soltou com o ${E.step3 ? "PRE-STAGE" : "2-step"} ainda na fase ${fase2sLargada} de 4: ` +
  `${E.turbo ? "a turbina não tinha enchido" : "o corte ainda não tinha firmado o giro"}. Segura o pé no fundo até o verde.`;

/** A slow start, s to 60 ft, and how much more than this car needs it takes to be the driver's. */
const T60_FRACO = 2.7;
const FOLGA_T60 = 1.08;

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
/** On the street somebody with a single lamp gives the start. */
const demorou = ({ local }: Race): string =>
  local === "rua"
    ? "Demorou pra soltar. Fica de olho na lâmpada e solta assim que ela ficar verde."
    : "Demorou pra soltar. Fica de olho na última âmbar e solta assim que o verde acender.";

/** The driver's worst habit with the gears, when the run was slower than the car. */
function trocouMal(s: Sim, R: Race): string | null {
  const erro = piorTroca(R, s);
  const et = s.tFim ?? s.t201;
  return erro && et !== null && et > etPrevisto(podeFazer(s, R), R.dist) + SOBROU ? TROCOU[erro] : null;
}

/** The tyres as they ran: the game's own have cooled since, and the day may have passed. */
function saidaFraca({ pn, b, cx }: Sim, { local }: Race): string {
  if ((pn?.temp ?? 0) < 0.4 && b.pneu !== "rua")
    return "Patinou na saída com pneu frio. Faz um burnout antes de alinhar.";
  if (local === "rua" || corrida?.noprep)
    return "Os primeiros 18 metros foram fracos. Aqui não tem cola: pisa aos poucos até o pneu agarrar.";
  return `Os primeiros 18 metros foram fracos. Põe o pneu na pressão ideal dele${cx.conv ? "" : " e aumenta a regulagem da embreagem"}. É tudo em Acerto no box.`;
}

const ficouPobre = ({ b }: Sim, { lamMax }: Race): string =>
  `A lambda subiu até ${fmt2(lamMax)} com pressão. Isso é pobre: enriquece ${
    alimInj(b.alim) ? "o mapa principal na faixa de pressão que você usou" : "com um gicleur principal maior"
  }.`;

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
  const et = s.tFim ?? (R.dist > LEN + 1 ? null : s.t201);
  if (et === null) return semChegada(s);
  if (R.escape) return "Freia depois da chegada! A área de escape acaba, e a funilaria cobra.";
  if (R.picoDuty > 0.9) {
    return `Os bicos chegaram a ${Math.round(R.picoDuty * 100)}% de duty: faltou combustível. Bico maior ou menos pressão.`;
  }
  // A diesel always runs lean. What reads 0,93 isn't above it.
  if (arredonda(R.lamMax, 2) > 0.93 && s.E.turbo && !s.E.diesel) return ficouPobre(s, R);
  if (R.fase2sLargada >= 1 && R.fase2sLargada <= 3) return largouCedo(s, R);
  const b = corrida?.bracket;
  const noTempo = b && R.rival ? perdeuNoTempoCravado(b, R.rival, et, rt) : null;
  if (noTempo) return noTempo;
  const partes = atraso(s, R, rt);
  const porque = porQuePerdeu(partes);
  if (porque === "largada") {
    const dele = R.rival!.rt;
    return rt > LENTA ? frase("{0} {1}", demorou(R), `Custou ${fmt2(rt - dele)} s.`) : perdeuNaLargada(rt, dele);
  }
  if (rt > LENTA && !porque) return demorou(R);
  if (porque === "volante") return ondeFicou(s, R, partes!, saidaFraca(s, R));
  if (!porque && saiuFraco(s, R)) return saidaFraca(s, R);
  if (s.risk > 50) return sofreu(s);
  if (porque === "carro") {
    return `O carro rival anda mais que o seu: ${fmt2(partes!.carro)} s. Aí é potência, tração ou menos peso.`;
  }
  return trocouMal(s, R) ?? boaPassada(s);
}
