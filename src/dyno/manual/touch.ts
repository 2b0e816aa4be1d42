import { el, OPC } from "../../platform";
import {
  barraAcelerador,
  botaoDeToque,
  controlesPedais,
  CTRL,
  type FazSegurado,
  type FazTocado,
  fazTocado,
  marcaCaixa,
  type Pedal,
  rotula,
  seguraComDedos,
  usaPedais,
} from "../../race";
import { dinoMarcha } from "./driving";
import { type DinoMan, dinoMan } from "./run-record";

/** What each pedal holds of the run. */
const CAMPO: Readonly<Record<Pedal, "embToque" | "freioToque">> = { clutch: "embToque", brake: "freioToque" };

const TAMANHOS = ["p", "m", "g"];

/** A pedal of the car on the roller: down for as long as a finger is on it. */
const segura =
  (touch: boolean): FazSegurado =>
  (classe, texto, pedal) => {
    const botao = botaoDeToque(classe, texto);
    seguraComDedos(botao, touch, new Set(), (preso) => {
      if (dinoMan) dinoMan[CAMPO[pedal]] = preso;
      botao.classList.toggle("on", preso);
    });
    return botao;
  };

function botoes(caixa: HTMLElement, touch: boolean, { s }: DinoMan, toca: FazTocado): void {
  const faz = segura(touch);
  const tipo = marcaCaixa(caixa, s.cx);
  if (tipo !== "auto") caixa.append(rotula(faz("t-emb", "Embreagem", "clutch"), "◉", "EMBREAGEM"));
  caixa.append(
    rotula(faz("t-freio", "Freio do rolo", "brake"), "■", "FREIO DO ROLO"),
    rotula(
      toca("t-sobe", "Sobe marcha", () => dinoMarcha(1)),
      "▲",
      "MARCHA",
    ),
    rotula(
      toca("t-desce", "Reduz marcha", () => dinoMarcha(-1)),
      "▼",
    ),
    barraAcelerador(touch),
  );
}

/** Pedals and lever, or buttons, for the car on the roller. */
export function controlesDoRolo(D: DinoMan): HTMLElement {
  const touch = "ontouchstart" in window;
  const toca = fazTocado(touch);
  const caixa = el("div", {
    class: "toque dino-toque",
    "data-modo": usaPedais() ? "pedais" : "botoes",
    "data-tam": TAMANHOS.includes(OPC.tamToque) ? OPC.tamToque : "m",
    "data-acel": OPC.acelToque === "botao" ? "botao" : "barra",
    "data-fase": "run",
  });
  CTRL.alav = null;
  if (usaPedais())
    controlesPedais(caixa, touch, segura(touch), toca, {
      sobe: () => dinoMarcha(1),
      desce: () => dinoMarcha(-1),
      cx: D.s.cx,
    });
  else botoes(caixa, touch, D, toca);
  return caixa;
}

/** Lets go of the pedals on the screen. */
export function soltaPedaisDino(): void {
  if (dinoMan) Object.assign(dinoMan, { embToque: false, freioToque: false });
}
