import { previewCarroEmPartes } from "../../art";
import { el, tabelaDeArte } from "../../platform";
import { emFatias, quandoFolgar, S } from "../../core";
import { modo, quandoAparecer } from "../../shell";
import { visualRealista } from "../../rules";
import { CIRC_SLOTS } from "./phases";
import { type PerfilRival, perfilRival } from "./rivals";
import { faseAtual } from "./standing";

/** Pictures of rivals' cars by seed and model: what tells two of them apart takes long to work out. */
const FOTOS = tabelaDeArte<string>("rivais do circuito");

const chaveDe = ({ semente, car }: PerfilRival): string => `${semente}|${car}`;

/** A rival's car as it will stand at the line. */
function* fotoEmPartes({ car, b, semente }: PerfilRival): Generator<void, string> {
  yield;
  return yield* previewCarroEmPartes(car, visualRealista(car, structuredClone(b), semente));
}

function pinta(r: PerfilRival, aVista: boolean, pronta: (foto: string) => void): void {
  const guarda = (foto: string): void => {
    if (foto) FOTOS.set(chaveDe(r), foto);
    pronta(foto);
  };
  emFatias(fotoEmPartes(r), guarda, { aVista });
}

/** The rival's car; its picture comes as soon as it is painted. */
export function fotoDoRival(r: PerfilRival): HTMLElement {
  const foto = el("img", { alt: "" });
  const pronta = FOTOS.get(chaveDe(r));
  if (pronta) foto.src = pronta;
  else
    quandoAparecer(foto, () =>
      pinta(r, true, (imagem) => {
        if (imagem) foto.src = imagem;
      }),
    );
  return el("span", { class: "circ-carro" }, foto);
}

/** The game and the phase whose rivals are painted, or being painted. */
let aquecida = "";

/** Paints the rivals of the player's phase one by one while the hub stands still. */
export function aqueceCircuito(): void {
  const F = S.ato >= 1 ? faseAtual() : null;
  if (!F || F.tipo) return;
  const chave = `${S.criado} ${F.id}`;
  if (chave === aquecida) return;
  aquecida = chave;
  let slot = 0;
  const outra = (): void => {
    if (aquecida !== chave || slot === CIRC_SLOTS) return;
    if (modo === "hub") pinta(perfilRival(F, slot++), false, () => quandoFolgar(outra));
    else aquecida = "";
  };
  quandoFolgar(outra);
}
