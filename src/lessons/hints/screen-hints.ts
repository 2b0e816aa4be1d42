import { $ } from "../../platform";
import { PATRO_VITORIAS, PATROS, patroAtual, podePatro } from "../../career";
import { NIVEIS } from "../../catalogue";
import { brl, S } from "../../core";
import { janela, local, modo, UI } from "../../shell";
import { alvoAulaCofre } from "../bench/service-action";
import { faixaDoPonto } from "../bench/timing-texts";
import { dicasAulas } from "../shopping-list/lesson-marks";
import { ensina, filaDicas, viuDica } from "./hint-queue";

type Dica = readonly [id: string, alvo: string, titulo: string, texto: string];

/** The cash of a new game. */
const CAIXA_NOVO = 3000;

/** The window that was open at the last look. */
let janelaDicas: string | null = null;
/** The workshop's second visit shows the rest of it. */
let tourCofre = false;
/** Mark of the setting that was last brought into view: a redraw must not take the panel from the player. */
let alvoAulaVisto = "";

const naTela = (alvo: string): boolean => !!$(alvo, UI);

const ensinaSe = (quer: boolean, ...dica: Dica): void => {
  if (quer && naTela(dica[1])) ensina(...dica);
};

/** A garage that has grown looks different; what else is new there nobody sees. */
function daGaragemNova(): void {
  const { nome, vagas } = NIVEIS[S.nivel];
  if (S.nivel === 1 || local !== "garagem" || filaDicas.length) return;
  ensina(
    `garagem_${S.nivel}`,
    null,
    nome,
    `A sua garagem cresceu: cabem ${vagas} carros, e a Peça Fácil já vende mais peças para você.`,
  );
}

/** Somebody would pay more than the sponsor of today. */
function doPatrocinio(): void {
  const [melhor] = PATROS.filter(podePatro).toSorted((a, b) => b.semana - a.semana);
  if (!melhor || melhor.semana <= (patroAtual()?.semana ?? 0) || filaDicas.length) return;
  ensinaSe(
    true,
    `patro_${melhor.id}`,
    "#btn-menu",
    "Patrocínio",
    `${melhor.nome} quer o nome no seu carro: ${brl(melhor.semana)} por semana com ${PATRO_VITORIAS} vitórias ou mais, e um bônus em cada uma. É só assinar: Menu, Carreira.`,
  );
}

function daCidade(): void {
  ensinaSe(true, "hub_passo", ".passo.px", "Seu Zé", "Perdeu o rumo? Olha aqui em cima. Toca que eu te levo.");
  ensinaSe(
    viuDica("hub_passo") && !filaDicas.length && Object.keys(S.mis).some((id) => id !== "p1"),
    "hub_missoes",
    "#btn-missoes",
    "Missões",
    "Chegou missão nova. Aqui ficam todas, com cada objetivo e o prêmio; o ponto vermelho avisa quando chega outra.",
  );
  ensinaSe(
    viuDica("hub_missoes") && !filaDicas.length && (S.dia > 1 || S.money !== CAIXA_NOVO),
    "hub_caixa",
    ".topo .estado",
    "Dia e caixa",
    "Cada corrida de verdade e cada noite dormida passa um dia. O caixa é o seu dinheiro: compra peça e paga inscrição.",
  );
  ensinaSe(
    S.ato >= 1,
    "hub_circuito",
    "#btn-circuito",
    "Circuito",
    "A carreira em fases. Cada fase pede um tempo nos 201 m; ganhe dos cinco adversários e encare o chefe para liberar a próxima.",
  );
  daGaragemNova();
  doPatrocinio();
}

function mostraAlvo(marcado: Element, marca: string): void {
  if (marca === alvoAulaVisto) return;
  alvoAulaVisto = marca;
  marcado.scrollIntoView({ block: "center" });
}

/** The jet or the timing that a lesson asks for, where the workshop has marked it. True when it has the word. */
export function aulaNoCofre(): boolean {
  const meu = '[data-aula="meu-gic"]';
  const doCliente = '[data-aula^="gic:"], [data-aula="ponto"]';
  const marcado = $(`${meu}, ${doCliente}`, UI);
  const marca = marcado?.dataset["aula"] ?? "";
  if (marcado && marca === "meu-gic") {
    mostraAlvo(marcado, marca);
    ensina(
      "aula_gic_meu",
      meu,
      "Teste um gicleur",
      "Toque num número acima ou abaixo do que está no carro (o marcado). Embaixo, o Seu Zé mostra a lambda de cada um. Depois puxe no dinamômetro do Vorara para ver a diferença.",
    );
    return true;
  }
  const alvo = marcado && alvoAulaCofre();
  if (!marcado || !alvo) {
    alvoAulaVisto = "";
    return false;
  }
  mostraAlvo(marcado, marca);
  const { gic, ponto } = alvo;
  if (gic)
    ensina(
      "aula_gic_toque",
      doCliente,
      "Troque o gicleur",
      `Toque no ${gic}, o que está piscando: o mecânico troca na hora. Depois siga o cartão da aula, no alto deste painel: ele já mostra o próximo passo.`,
    );
  else if (ponto)
    ensina(
      "aula_ponto_toque",
      doCliente,
      "Acerte o ponto",
      `Use o + e o − do Ponto inicial até ficar ${faixaDoPonto(ponto)}. Depois siga o cartão da aula, no alto deste painel: ele já mostra o próximo passo.`,
    );
  return true;
}

/** True when a lesson or a part that waits to be fitted has the word. */
function daOficina(entrou: boolean): boolean {
  if (aulaNoCofre()) return true;
  const instalar = ".peca.da-lista > .btn";
  const botao = $(instalar, UI);
  if (botao) {
    if (entrou) botao.scrollIntoView({ block: "nearest" });
    ensina(
      "of_instalar",
      instalar,
      "Sua peça chegou",
      "Toque em Instalar: o mecânico põe no carro e já acerta o gicleur para a peça nova.",
    );
    return true;
  }
  if (entrou) tourCofre = viuDica("of_painel") || viuDica("of_instalar");
  // A customer's car is only set up: nothing of this is true of it.
  if (S.cliente && S.bancada === "cliente") return false;
  ensinaSe(
    true,
    "of_painel",
    ".ofx-painel",
    "Ajuste e troca",
    "Aqui aparecem os ajustes da peça e todas as opções. O número em +cv é o ganho real, já com o acerto refeito. Se a peça precisar de outra, o jogo instala as duas juntas.",
  );
  ensinaSe(
    tourCofre,
    "of_rail",
    ".ofx-rail",
    "Sistemas do carro",
    "Cada botão é uma parte do carro. O ponto verde avisa que tem peça nova no estoque; o vermelho, peça gasta.",
  );
  ensinaSe(
    tourCofre,
    "of_palco",
    ".ofx-foto",
    "Toque na peça",
    "Toque no motor ou no carro para escolher a peça direto na imagem.",
  );
  return false;
}

/** Queues what the current screen of the hub has to teach. */
export function dicasDaTela(): void {
  if (!S || modo !== "hub") return;
  const entrou = janela !== janelaDicas;
  janelaDicas = janela;
  if (janela === null) daCidade();
  else if (janela === "oficina" && daOficina(entrou)) return;
  ensinaSe(
    janela === "modulo",
    "mod_ft",
    ".ecu-ladr.p-assist",
    "Módulo de injeção",
    "Comece pelo Mapa base: ele acerta o mapa sozinho. Depois mexa aos poucos e confira no dinamômetro ou no datalog da pista.",
  );
  const chance = ".circ-rival .chip";
  ensinaSe(
    // Not before it is worked out.
    janela === "circuito" && !!$(chance, UI)?.textContent.includes("%"),
    "circ_chance",
    chance,
    "Chance de vitória",
    "É a conta do seu carro contra o dele (tempo previsto e reação). Abaixo de 30% vale melhorar o carro antes.",
  );
  dicasAulas();
}
