import { instalaMotorLivreNaPagina, instalaOficina, instalaOficinaNaPagina } from "./workshop";
import {
  instalaAdversarios,
  instalaCampeonatos,
  instalaEliminatorias,
  instalaEventos,
  instalaEventosNaPagina,
} from "./events";
import { instalaArte } from "./art";
import { instalaAudio, instalaAudioNaPagina } from "./audio";
import { instalaCofre3 } from "./bay3d";
import {
  instalaAgenda,
  instalaCarteira,
  instalaCircuito,
  instalaDireitos,
  instalaPatrocinio,
  instalaRelogioNaPagina,
} from "./career";
import { instalaRegrasDePotencia, instalaCorrida, instalaCorridaNaPagina } from "./race";
import { instalaPersonagens } from "./characters";
import { instalaCidade, instalaCidadeNaPagina } from "./city";
import { montaEntrada } from "./entrance-setup";
import { instalaJanelas } from "./shell";
import { instalaDino, instalaDinoNaPagina, instalaModulo, instalaModuloNaPagina } from "./dyno";
import { instalaRodas } from "./exhaust_wheels";
import { instalaInstrumentosNaPagina } from "./instruments";
import { instalaAulas, instalaTutor } from "./lessons";
import { chegaOOnline } from "./later-scripts";
import { instalaPortas } from "./online/doors";
import { instalaMenus, instalaMenusNaPagina } from "./menus";
import { instalaMecanica } from "./powertrain";
import {
  encaixaHistoria,
  instalaAbertura,
  instalaHistoria,
  instalaHistoriaNaPagina,
  instalaZardel,
  instalaZuleco,
} from "./story";
import { instalaCenasTardias, instalaConteudo } from "./story_content";
import { instalaCenarios } from "./venues";

/**
 * The one place that says in which order the rooms hook into each other. Loading a module does nothing;
 * the game, the tests and the tools all call `monta()` once before anything else.
 */
let montado = false;

export function monta(): void {
  if (montado) return;
  montado = true;

  montaEntrada();
  // Rivals drive cars of the finished catalogue.
  instalaAdversarios();
  if (typeof document !== "undefined") montaPagina();

  // Before the rooms that add to what it offers.
  instalaPortas(chegaOOnline);
  instalaPersonagens();
  instalaArte();
  // After the cabin: what it fills into a build comes first.
  instalaMecanica();
  instalaCofre3();
  instalaOficina();
  instalaRodas();
  instalaCenarios();
  instalaModulo();
  instalaDino();
  instalaCorrida();
  // Beneath the events, which adjust a rival first and pass no day during a race.
  instalaRegrasDePotencia();
  instalaPatrocinio();
  instalaEventos();
  instalaCarteira();
  // The story adds to its phases.
  instalaCircuito();
  // Rivals and client cars are built of the finished catalogue.
  instalaConteudo();
  instalaHistoria();
  instalaEliminatorias();
  instalaAgenda();
  // After whoever extends the story's news and cards.
  encaixaHistoria();
  // The side stories stand on the joined acts.
  instalaZuleco();
  instalaZardel();
  // After the story and the weekly agenda, whose cards and result lines come first.
  instalaCampeonatos();
  instalaAbertura();
  instalaAulas();
  instalaTutor();
  instalaCidade();
  instalaMenus();
  instalaAudio();
  instalaDireitos();
  // Last of all: only windows whose room has installed itself are offered.
  instalaJanelas();
}

/** What the later rooms hear of the page; tests and tools run without them. */
function montaPagina(): void {
  instalaMenusNaPagina();
  instalaCorridaNaPagina();
  instalaCidadeNaPagina();
  instalaInstrumentosNaPagina();
  instalaHistoriaNaPagina();
  instalaCenasTardias();
  instalaEventosNaPagina();
  instalaAudioNaPagina();
  instalaModuloNaPagina();
  instalaDinoNaPagina();
  instalaOficinaNaPagina();
  instalaMotorLivreNaPagina();
  instalaRelogioNaPagina();
}
