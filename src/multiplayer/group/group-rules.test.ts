/*
 * Tests the rules of a group room on real state, with the world, the channel and the clock
 * replaced by simple fakes. sala() builds a connected room of four in which the player, EU, is the
 * owner; messages then go in through recebe and snapshots through aplica. Sent messages, server
 * calls and notices land in module-level lists, which beforeEach empties along with the timers.
 * Time stands still until passa moves it.
 */
import { beforeEach, describe, expect, it } from "vitest";
import type { FotoDaSala, MensagemDeSala } from "../../contract";
import type { Mundo } from "../live/world";
import { colunas } from "../group_screen/parking-lot";
import { pistaOcupada } from "../park/track-busy";
import { salaNova } from "./create";
import { pilotosLista } from "./drivers";
import { presenca } from "./presence";
import { checaFila } from "./queue";
import { recebe } from "./receive";
import { aplica } from "./snapshot";
import type { EstadoSala } from "./state";
import type { MundoDaSala } from "./world";

/**
 * Pads the number to twelve digits, so that each driver has a fixed id in the shape of a UUID.
 */
const id = (n: number): string => `00000000-0000-4000-8000-${String(n).padStart(12, "0")}`;
const EU = id(0);

let t: number;
let marcados: { em: number; faz: () => void }[];
let avisos: string[];
let chamadas: string[];
let mandadas: MensagemDeSala[];

/**
 * Moves the clock and runs the timers that are due. The filter takes its list once, so a timer set
 * by a callback waits for the next passa, even with no delay; passa(0) runs what is due right now.
 */
const passa = (ms: number): void => {
  t += ms;
  for (const m of marcados.filter(({ em }) => em <= t)) {
    marcados.splice(marcados.indexOf(m), 1);
    m.faz();
  }
};

/**
 * The room always lists drivers 0 to 3 as members; muda replaces single fields of the room and
 * fila is its line.
 */
const foto = (muda: Partial<FotoDaSala["sala"]> = {}, fila: FotoDaSala["fila"] = []): FotoDaSala => ({
  sala: {
    ...{ id: id(99), codigo: "K7M2Q", criador: EU, local: "pista", publica: true, serie: 1, vagas: 8 },
    ...{ fila_livre_ha: null, ...muda },
  },
  membros: [0, 1, 2, 3].map((n) => ({
    ...{ user_id: id(n), apelido: `P${n}`, numero: n, carro: "fernao", et: 9, equipe: null, bv: null, assiste: false },
  })),
  fila,
});

/**
 * Driver n, who has been in line for s seconds.
 */
const espera = (n: number, s: number): FotoDaSala["fila"][number] => ({
  ...{ user_id: id(n), estado: "fila", rodada: null, espera: s, pista_ha: null },
});

/** A room of four drivers, all of them connected. */
function sala(muda: Partial<FotoDaSala["sala"]> = {}): EstadoSala {
  const corridas = {
    st: null,
    agora: () => t,
    depois: (ms: number, faz: () => void) => marcados.push({ em: t + ms, faz }),
    canalOk: () => true,
    avisa: (texto: string) => avisos.push(texto),
    redesenha: () => {},
    meuCarro: () => "fernao",
  } as unknown as Mundo;
  const mundo = {
    ...{ st: null, ocupado: "", corridas },
    chama: async (nome: string) => {
      chamadas.push(nome);
      return { data: foto(muda) };
    },
    eu: () => ({ apelido: "P0", numero: 0, nivel: null }),
    ...{ conta: () => EU, temJogo: () => true, et: () => 9, impede: () => null, entretido: () => null },
    terminaGesto: async () => {},
    ...{ janelaAberta: () => true, marca: () => ({ apelido: "P0" }), oi: () => ({}) },
    ...{ mostraConvite: () => {}, moveFaixa: () => {} },
  } as unknown as MundoDaSala;
  const st = salaNova(mundo, foto(muda), EU);
  mundo.st = st;
  // Records what is sent instead of sending it, so tests can read the answers given to other
  // drivers.
  st.canal = {
    envia: async (m: MensagemDeSala) => {
      mandadas.push(m);
      return "ok";
    },
    marca: async () => "ok",
  } as unknown as EstadoSala["canal"];
  aplica(st, foto(muda));
  // Version 3 is the one drivers.ts asks for; with a lower one these drivers would count as
  // outdated and not free to race.
  const marca = { v: 3, pr: 2, apelido: "P", numero: 1, carro: "fernao", em: 1 };
  // Members alone would be listed as absent. Publishing a presence for all four, the player
  // included, makes them connected.
  presenca(st, Object.fromEntries([0, 1, 2, 3].map((n) => [id(n), marca])));
  return st;
}

beforeEach(() => {
  t = 1000;
  marcados = [];
  avisos = [];
  chamadas = [];
  mandadas = [];
});

/**
 * A valid run without a foul; tests override single fields of it.
 */
const fim = { rt: 0.1, et: 7, vel: 200, queimou: false, quebrou: false, t60: 1.5 };

describe("a group room", () => {
  it("shows only what the server, the owner and the racers themselves say", () => {
    const st = sala();
    const diz = (m: object): void => recebe(st, m as MensagemDeSala);
    // Heats and kicks are the owner's; the player owns this room.
    diz({ k: "rodada", de: id(1), d: "R5", r: 5, part: [id(1), id(2)] });
    diz({ k: "expulsa", de: id(1), quem: id(2) });
    expect([st.tvs.size, st.expulsos.size]).toEqual([0, 0]);
    // "Dabc" has three characters after the D where four are needed, and the next challenge is
    // meant for driver 2, so neither opens a card.
    diz({ k: "desafio", de: id(1), id: "Dabc", para: EU, serie: 1 });
    diz({ k: "desafio", de: id(1), id: "Dabcd", para: id(2), serie: 1 });
    expect(st.convite).toBeNull();
    // The clock hasn't moved since the malformed challenge of the same driver. This one still
    // passes because that one was dropped before the brake was marked.
    diz({ k: "desafio", de: id(1), id: "Dabcd", para: EU, serie: 1 });
    expect(st.convite?.id).toBe("Dabcd");
    // Who has a card before him is busy for everybody else.
    diz({ k: "desafio", de: id(2), id: "Dwxyz", para: EU, serie: 1 });
    expect(mandadas.at(-1)).toMatchObject({ k: "resposta", para: id(2), aceita: false, motivo: "ocupado" });
  });

  it("decides a duel on the TV as its racers do, once, and keeps a third driver out of it", () => {
    const st = sala();
    const diz = (m: object): void => recebe(st, { d: "Dabcd", r: 3, ...m } as unknown as MensagemDeSala);
    diz({ k: "pos", de: id(1), x: 12 });
    diz({ k: "fim", de: id(1), ...fim });
    diz({ k: "fim", de: id(3), ...fim, queimou: true });
    // Driver 2 has the best time, 6 against 7, but two racers have already been seen in this race,
    // so he gets no lane.
    diz({ k: "fim", de: id(2), ...fim, et: 6 });
    const tv = st.tvs.get("Dabcd")!;
    expect([...tv.faixas.keys()]).toEqual([id(1), id(3)]);
    // Driver 3 ran the same time but jumped the start, so driver 1 wins.
    expect(tv.resultado?.vencedor).toBe(id(1));
    expect(st.tabela.get(id(1))).toMatchObject({ v: 1, d: 0, melhor: 7 });
    // The foul counts as a loss, and its time of 7 doesn't become a best.
    expect(st.tabela.get(id(3))).toMatchObject({ v: 0, d: 1, melhor: null });
    // A copy that comes long after doesn't open the race again.
    st.tvs.clear();
    diz({ k: "fim", de: id(1), ...fim });
    expect([st.tvs.size, st.tabela.get(id(1))!.v]).toEqual([0, 1]);
  });

  it("keeps the own race off the TV: the track of a big room is free as soon as both have gone home", () => {
    // Sixteen places make this a big room, where the track has a channel of its own in st.pq.
    const st = sala({ vagas: 16 });
    const copia = { k: "fim", de: id(1), d: "Dabcd", r: 3, c: 1, ...fim } as unknown as MensagemDeSala;
    st.pq.canal = { state: "joined" } as unknown as EstadoSala["pq"]["canal"];
    // With the track's channel joined, this copy must not open a TV, which would keep the track
    // busy.
    recebe(st, copia);
    expect(pistaOcupada(st)).toBe(false);
    // Who isn't at the track hears of it this way alone.
    st.pq.canal = null;
    recebe(st, copia);
    expect(pistaOcupada(st)).toBe(true);
  });

  it("lets a lone driver run after 12 s in line and 12 s of free track, and a pair at once", async () => {
    const st = sala({ fila_livre_ha: 3 });
    const com = (fila: FotoDaSala["fila"], livre: number | null): void => {
      aplica(st, foto({ fila_livre_ha: livre }, fila));
      passa(0);
    };
    // Both waits must reach 12 s. The driver lacks 2 s and the track 9 s, so the track decides.
    com([espera(0, 10)], 3);
    // The track has now been free for 3 + 8 = 11 s, one too few.
    passa(8000);
    expect(chamadas).not.toContain("fila_chamar");
    // At 12.5 s both conditions hold and the call goes out.
    passa(1500);
    expect(chamadas).toContain("fila_chamar");

    chamadas = [];
    passa(5000);
    st.chamando = false;
    // Neither the line nor the track has waited at all, yet two drivers are enough to call.
    com([espera(0, 0), espera(1, 0)], 0);
    expect(chamadas).toEqual(["fila_chamar"]);
    // Somebody else is first in line, and there: he calls.
    passa(5000);
    chamadas = [];
    st.chamando = false;
    // Both have waited long enough, so the silence expected here comes from the order alone.
    com([espera(1, 20), espera(0, 20)], 20);
    expect(chamadas).toEqual([]);
    // He has left: the owner stands in.
    st.pres.delete(id(1));
    checaFila(st);
    expect(chamadas).toEqual(["fila_chamar"]);
  });

  it("lists who is only connected for a while", () => {
    const st = sala();
    const marca = { v: 2, apelido: "Novo", em: 1 };
    // This presence list replaces the earlier one: driver 7 appears with an outdated record, and
    // driver 1 turns absent but stays listed as a member.
    presenca(st, { [id(7)]: marca });
    expect(pilotosLista(st).at(-1)).toMatchObject({ id: id(7), velho: true, sit: "sala" });
    expect(pilotosLista(st)[1]).toMatchObject({ id: id(1), sit: "ausente" });
    // At exactly 15 s the grace is over, since the age must be below the limit. The four members
    // remain.
    passa(15_000);
    expect(pilotosLista(st)).toHaveLength(4);
  });

  it("parks its cars in rows that fit the window", () => {
    // Width and number both count: sixteen cars stand in rows of 8 at 800 and of 4 at 700, while
    // three cars need no more than 3 columns.
    expect([colunas(16, 800), colunas(16, 700), colunas(8, 800), colunas(8, 500), colunas(3, 300)]).toEqual([
      8, 4, 8, 4, 3,
    ]);
  });
});
