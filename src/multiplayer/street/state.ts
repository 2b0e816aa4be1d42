import type { Amostra, Canal } from "../../contract";
import type { Build, Race } from "../../core";
import type { TrajePiloto } from "../../art";
import type { ArteDoCarro } from "../../catalogue";
import { NUNCA } from "./clock";
import type { CarroRemoto } from "../replay/remote-shape";
import type { Traco } from "../replay/track";

/** Where a car stands in this frame: left edge in virtual pixels, its art, scale and ground line. */
export interface NaTela {
  rxp: number;
  meta: ArteDoCarro;
  esc: number;
  chao: number;
}

/** Another driver on the street. */
export interface Motorista {
  readonly id: string;
  apelido: string;
  numero: number;
  /** Takes calls to a race. */
  racha: boolean;
  /** The driver's own colour on this device. */
  cor: string;
  readonly T: Traco;
  /** As received last: m, m/s, ms. */
  x: number | null;
  v: number;
  vistoEm: number;
  fraseEm: number;
  /** The tag shows that the driver spoke until then, ms. */
  falou: number;
  chamadoEm: number;
  /** The model that was announced, and what is drawn for it. */
  carroPedido: string;
  op: CarroRemoto;
  carro: string;
  b: Build;
  /** Of this frame. */
  tela: NaTela | null;
  xAgora: number | null;
  pil: TrajePiloto | null;
  /** The car's pictures being made; null once they are there. */
  obra: Iterator<void> | null | undefined;
}

/** The player's own call, an invitation, or the wait for the caller's room; ms. */
export interface Chamado {
  id: string;
  /** The other driver. */
  com: string;
  ate: number;
}
export interface ConviteDaRua extends Chamado {
  carro: string;
  et: number | null;
}

/** What can be pressed on the scene, virtual pixels. */
export interface Placa {
  x: number;
  y: number;
  w: number;
  h: number;
  id: string;
}

/** A relay chooses the street, and keeps an account on one at a time. */
export type CanalDaRua = Canal<"rua"> & { readonly rua?: number; readonly trocado?: boolean };

/** One stay on the street that free drivers share. */
export interface EstadoRua {
  readonly R: Race;
  readonly eu: string;
  /** Number of the street, and when the player came to it. */
  n: number;
  em: number;
  canal: CanalDaRua | null;
  /** Was admitted on this channel. */
  entrou: boolean;
  pilotos: Map<string, Motorista>;
  /** Parts of a position that the rate has earned, and the last one sent. */
  credito: number;
  ultPos: Amostra | null;
  nPos: number;
  passoEm: number;
  uiEm: number;
  fraseEm: number;
  chamando: Chamado | null;
  convite: ConviteDaRua | null;
  esperaSala: Chamado | null;
  /** The meeting at the start is settled, and until when it may happen. */
  encontrou: boolean;
  encontraAte: number | null;
  caiuEm: number | null;
  /** On the way to a race: the end of the free drive doesn't end the stay. */
  paraRacha: boolean;
  placas: Placa[];
  mudancas: number;
  /** Whose engine is heard. */
  voz: string | null;
}

/** The street of this page. */
export const NA_RUA = {
  st: null as EstadoRua | null,
  painel: false,
  /** The driver whose row is marked. */
  foco: null as string | null,
  tentouEm: NUNCA,
  /** Nobody's phrases are shown. */
  mudo: false,
};

export const ehAtual = (st: EstadoRua): boolean => NA_RUA.st === st;
