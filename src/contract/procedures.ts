/*
 * Pairs each procedure name with a schema for its arguments, a schema for its answer and a flag
 * for callers who aren't signed in. Small builders make these entries, which are grouped by
 * subject and merged into one table. That table serves twice: code that loads it can parse values
 * at runtime, and the types at the end derive from it what a caller may send and gets back. A
 * change to a schema therefore changes both the check and the types. Nothing here performs a call.
 */
import * as v from "valibot";
import { fimDaPassada, mensagemDeChat } from "./messages";
import {
  dadosDoPerfil,
  direito,
  passada,
  passadaEnviada,
  perfil,
  racha,
  rachaEnviado,
  sala,
  save,
  saveEnviado,
  slot,
} from "./tables";
import {
  apelido,
  build,
  categoria,
  codigoDeSala,
  contagem,
  data,
  dificuldade,
  distancia,
  entradas,
  et,
  fantasma,
  id,
  inteiro,
  linha,
  lugar,
  modelo,
  nivel,
  numero,
  pintura,
  rt,
  serie,
  texto,
} from "./values";

/**
 * Every procedure that a game may call, its arguments and its answer. The caller is the account of the access token,
 * never an argument; names that others see come from `perfis`, whatever `p_apelido` says.
 */

type Campos = Record<string, v.GenericSchema>;

/**
 * The type parameters keep the exact fields of each entry, which the derived argument and answer
 * types need; a plain `Campos` would lose the names. `v.object` drops undeclared keys when it
 * parses, so an extra argument never reaches the output. Signed-in callers only is the default,
 * and opening a procedure takes the other builder.
 */
const chamada = <A extends Campos, R extends v.GenericSchema>(args: A, resposta: R) => ({
  args: v.object(args),
  resposta,
  /** Also for who isn't signed in. */
  todos: false,
});
const deTodos = <A extends Campos, R extends v.GenericSchema>(args: A, resposta: R) => ({
  ...chamada(args, resposta),
  todos: true,
});

/**
 * Either boolean, despite the name. Where only true will do, the schemas use `v.literal(true)`.
 */
const sim = v.boolean();
/**
 * Sets no range. Arguments that need one use `inteiro` or `numero` instead.
 */
const n = v.number();
/**
 * Has no length limit, which suits answers. Arguments built on it add an anchored regex that also
 * bounds their length; free text uses `texto`.
 */
const t = v.string();
/**
 * The value may be null, but the key has to be there. Use `talvez` where the key itself may be
 * left out.
 */
const nulavel = <S extends v.GenericSchema>(s: S) => v.nullable(s);
/** May be missing: the database puts its default in. */
const talvez = <S extends v.GenericSchema>(s: S) => v.nullish(s);
/**
 * Unbounded. Each list that a caller sends wraps it in a pipe with `v.maxLength`.
 */
const lista = <S extends v.GenericSchema>(s: S) => v.array(s);
/**
 * The answer carries no data: the caller learns only that the call went through.
 */
const nada = v.null();
/**
 * Has to be sent, as there is no default. Longer lists need a procedure with an offset, such as
 * `pilotos_online`.
 */
const limite = inteiro(1, 100);
/** 7: this ranking week, which starts on Sunday at 03:00 UTC. */
const dias = talvez(inteiro(1, 366));
/**
 * The extra word exists only in questions. In the rows that come back, `categoria` is a category
 * or null, so a caller can't compare the two directly.
 */
const classeOuSem = v.union([categoria, v.literal("sem")]);
/**
 * Accepts a difficulty, "todas", null or nothing at all. The last two leave the choice to the
 * database's default.
 */
const qualDificuldade = talvez(v.union([dificuldade, v.literal("todas")]));
/**
 * A plain record of fields, not a schema: it is spread into `v.object` so that a driver is
 * identified alike in rankings, rooms and teams.
 */
const quem = { user_id: id, apelido: t, numero: n };

// ---------------------------------------------------------------- the account's own rows

const linhas = {
  perfil_le: chamada({}, nulavel(perfil)),
  /** Only while there is none. */
  perfil_cria: chamada({ p_dados: dadosDoPerfil }, perfil),
  perfil_atualiza: chamada({ p_dados: v.partial(dadosDoPerfil) }, perfil),
  /** Without `p_dados` true the texts stay away: `dados` comes empty. */
  saves_le: chamada({ p_dados: sim, p_slots: talvez(v.pipe(lista(slot), v.maxLength(6))) }, lista(save)),
  /** All or none; a row written by a newer game refuses the batch: PT409, hint "save_versao_velha". */
  saves_grava: chamada(
    { p_saves: v.pipe(lista(saveEnviado), v.minLength(1), v.maxLength(6)) },
    lista(v.object({ slot, atualizado_em: data })),
  ),
  /** A published run with its trace; null when it is gone. */
  passada_le: deTodos({ p_id: linha }, nulavel(passada)),
  passada_publica: chamada({ p_passada: passadaEnviada }, v.object({ id: linha })),
  rachas_le: chamada({ p_ids: v.pipe(lista(linha), v.maxLength(100)) }, lista(racha)),
  racha_grava: chamada({ p_racha: rachaEnviado }, v.object({ id: linha })),
  /**
   * Hands in the own result of a live race, and hears whose came in time. `p_fecha`: the caller has waited long enough,
   * and nobody else's counts any more.
   */
  racha_julga: chamada(
    {
      p_sala: id,
      p_corrida: texto(60),
      p_quem: v.pipe(lista(id), v.minLength(1), v.maxLength(8)),
      p_fim: nulavel(fimDaPassada),
      p_fecha: sim,
    },
    v.object({ fechada: sim, fechou: nulavel(id), fins: v.record(id, fimDaPassada) }),
  ),
  /** Public one-on-one rooms that wait for somebody, the oldest first, and the own ones. */
  salas_le: chamada({ p_limite: limite }, lista(sala)),
  direitos_le: chamada({}, lista(direito)),
};

// ---------------------------------------------------------------- account

const conta = {
  minha_conta_liberada: chamada({}, nulavel(data)),
  sou_beta: chamada({}, sim),
  sou_admin: chamada({}, sim),
  direito_aplicar: chamada(
    { p_id: linha, p_save: v.pipe(t, v.regex(/^[jb]-[0-9a-f]{16,32}$/)) },
    v.object({ ok: sim, novo: sim }),
  ),
};

// ---------------------------------------------------------------- times and prizes

const premio = v.object({ diamantes: n });

/**
 * The rankings and the hall of fame are open to everyone, while the own position and prizes need a
 * session. Ranking rows stay light: `tem_fantasma` only tells that a trace exists, and
 * `passada_le` fetches the run by its `passada_id`. The prize places are the strings "1" to "3",
 * since JSON has no numeric keys. A position of null has to be handled as a normal answer.
 */
const tempos = {
  ranking_categoria: deTodos(
    {
      p_local: lugar,
      p_categoria: classeOuSem,
      p_dias: dias,
      p_carro: talvez(modelo),
      p_distancia: distancia,
      p_limite: limite,
      p_dificuldade: qualDificuldade,
    },
    lista(
      v.object({
        pos: n,
        passada_id: linha,
        ...quem,
        categoria: nulavel(categoria),
        carro: t,
        tracao: t,
        turbo: sim,
        cv: nulavel(n),
        peso: n,
        et: n,
        vel: n,
        rt: n,
        sessenta: nulavel(n),
        dificuldade,
        tem_fantasma: sim,
      }),
    ),
  ),
  ranking_categoria_posicao: chamada(
    { p_local: lugar, p_categoria: classeOuSem, p_dias: dias, p_distancia: distancia, p_dificuldade: qualDificuldade },
    nulavel(v.object({ pos: n, total: n, et: n })),
  ),
  premio_info: deTodos(
    {},
    v.object({
      valores: v.object({ "1": premio, "2": premio, "3": premio, destaque: v.object({ diamantes: n, adesivo: t }) }),
      pilotos: v.record(t, n),
      minimo: n,
      destaque: nulavel(v.object({ categoria })),
      ultima: nulavel(v.object({ semana: data, podio: lista(v.object({ categoria, pos: n, apelido: t, numero: n })) })),
    }),
  ),
  meus_premios: chamada(
    { p_limite: limite },
    lista(v.object({ semana: data, categoria, pos: n, diamantes: n, adesivos: lista(t), destaque: sim })),
  ),
  mural_fama: deTodos(
    { p_limite: limite },
    lista(
      v.object({
        categoria,
        periodo: v.picklist(["sempre", "semana", "campeao"]),
        posicao: n,
        tempo: n,
        carro: t,
        build: nulavel(build),
        pintura: nulavel(t),
        numero: n,
        apelido: t,
        semana: nulavel(data),
      }),
    ),
  ),
};

// ---------------------------------------------------------------- races against each other

const placar = { vitorias: n, derrotas: n, melhor_et: nulavel(n) };

/**
 * `meus_rachas` spreads the entries of the table's own schema, so a field added to `racha` shows
 * up here too. `eu` is required in the ranking even though callers without a session may ask for
 * it.
 */
const rachas = {
  meu_placar: chamada({}, v.object({ ...placar, rachas: n })),
  ranking_rachas: deTodos({ p_dias: dias, p_limite: limite }, lista(v.object({ pos: n, eu: sim, ...quem, ...placar }))),
  meus_rachas: chamada({ p_limite: limite }, lista(v.object({ ...racha.entries, oponente_numero: nulavel(n) }))),
};

// ---------------------------------------------------------------- who is there

const sit = v.picklist(["livre", "sala", "racha", "rua", "predio", "jogo"]);
/**
 * Shared by the online pulse and the entry to the club, so both report a car's times under the
 * same argument names. Either may be missing when the car has no time there.
 */
const temposDoCarro = { p_et_pista: talvez(et), p_et_rua: talvez(et) };

/**
 * `pilotos_online` is read in pages: with `p_limite` 50, the third page has `p_pulo` 100.
 * `desafio_info` may answer null for a well-formed code, so the caller has to handle that apart
 * from a refusal. `salas_abertas` lists both kinds of room, and `grupo` tells which set of
 * procedures a row belongs to.
 */
const presenca = {
  online_pulso: chamada(
    { p_sit: sit, p_desafios: sim, p_carro: talvez(modelo), p_nivel: talvez(nivel), ...temposDoCarro },
    contagem,
  ),
  pilotos_online: chamada(
    { p_limite: limite, p_pulo: contagem },
    lista(
      v.object({
        id,
        apelido: t,
        numero: n,
        carro: nulavel(t),
        nivel: nulavel(n),
        et_pista: nulavel(n),
        et_rua: nulavel(n),
        sit,
        desafios: sim,
      }),
    ),
  ),
  online_sair: chamada({}, nada),
  desafio_info: chamada(
    { p_codigo: codigoDeSala },
    nulavel(
      v.object({
        sala_id: id,
        codigo: codigoDeSala,
        criador: id,
        apelido: t,
        numero: n,
        carro: nulavel(t),
        local: lugar,
        serie,
        et: nulavel(n),
      }),
    ),
  ),
  salas_abertas: chamada(
    { p_limite: limite },
    lista(
      v.object({
        sala_id: id,
        codigo: codigoDeSala,
        grupo: sim,
        dono: id,
        apelido: t,
        numero: n,
        carro: nulavel(t),
        local: lugar,
        serie,
        et: nulavel(n),
        pilotos: n,
        vagas: n,
      }),
    ),
  ),
};

// ---------------------------------------------------------------- rooms

const p_sala = id;
/**
 * What both ways of creating a room ask for. A field added here becomes a required argument of
 * `criar_sala` and `criar_sala_grupo` alike.
 */
const donoDaSala = { p_apelido: apelido, p_carro: modelo, p_local: lugar, p_publica: sim, p_serie: serie };

/**
 * Creating and entering answer with the room's row, the rest with null. `sala_viva` therefore
 * brings no news of the room, unlike `sala_pulso` for groups, which returns the whole snapshot.
 */
const salas = {
  criar_sala: chamada({ ...donoDaSala, p_et: talvez(et) }, sala),
  entrar_sala: chamada({ p_codigo: codigoDeSala, p_apelido: apelido, p_carro: modelo }, sala),
  sala_viva: chamada({ p_sala }, nada),
  /** For both kinds of room. */
  sair_sala: chamada({ p_sala }, nada),
  encerrar_sala: chamada({ p_sala }, nada),
  sala_sem_dono: chamada({ p_sala }, nada),
};

/**
 * How a team appears beside a driver or in a ranking. Colours and emblem are plain strings here,
 * although editing a team checks them strictly, so an answer with an emblem outside today's list
 * still parses.
 */
const etiqueta = { equipe_id: id, sigla: t, cor1: t, cor2: t, emblema: t, nome: t };
/**
 * Test for null before calculating: JavaScript counts null as 0 in a sum, which would look like a
 * wait that has just begun.
 */
const segundos = nulavel(n);

/** A group room as its members see it. Every field always comes: the game merges it over the old one. */
export const fotoDaSala = v.object({
  sala: v.object({
    id,
    codigo: codigoDeSala,
    criador: id,
    local: lugar,
    publica: sim,
    serie,
    vagas: v.picklist([8, 16]),
    fila_livre_ha: segundos,
  }),
  membros: lista(
    v.object({
      ...quem,
      carro: nulavel(t),
      et: nulavel(n),
      equipe: nulavel(v.object({ user_id: id, ...etiqueta })),
      bv: nulavel(t),
      assiste: sim,
    }),
  ),
  fila: lista(
    v.object({
      user_id: id,
      estado: v.picklist(["pista", "fila"]),
      rodada: nulavel(n),
      espera: segundos,
      pista_ha: segundos,
    }),
  ),
});

/**
 * Optional, so a caller that doesn't send it can still create or enter a group room; no other
 * procedure takes it.
 */
const cli = talvez(inteiro(1, 99));
/**
 * The full look of one driver's car, kept apart from `fotoDaSala`, which names only the model.
 * With `BUILD_MAX` at 8,000 characters, 16 drivers could add 128,000 to every snapshot. Match the
 * rows to members by `user_id`.
 */
const carroNaSala = { user_id: id, carro: t, build: nulavel(build), pintura: nulavel(t), bv: nulavel(t) };

/**
 * Most calls that change a room answer with its full snapshot, so the caller needs no second
 * request to see the effect. `sala_pulso` may instead say that the caller is out, and why: test
 * for `fora` before merging the answer as a snapshot. The two shapes can't be confused, since the
 * short one has no `sala`. `fila_volta` names the round it refers to, while the other queue calls
 * need only the room and sometimes a driver.
 */
const grupos = {
  criar_sala_grupo: chamada(
    { ...donoDaSala, p_et: talvez(et), p_vagas: talvez(v.picklist([8, 16])), p_cli: cli },
    fotoDaSala,
  ),
  entrar_sala_grupo: chamada(
    { p_codigo: codigoDeSala, p_apelido: apelido, p_carro: modelo, p_et: talvez(et), p_cli: cli },
    fotoDaSala,
  ),
  sala_pulso: chamada(
    { p_sala },
    v.union([fotoDaSala, v.object({ fora: v.literal(true), motivo: v.picklist(["saiu", "expulso", "fechada"]) })]),
  ),
  placar_sala: chamada({ p_sala }, lista(v.object({ ...quem, ...placar }))),
  proxima_rodada: chamada({ p_sala, p_n: inteiro(1, 8) }, linha),
  passar_sala: chamada({ p_sala, p_para: id }, fotoDaSala),
  expulsar_da_sala: chamada({ p_sala, p_quem: id }, fotoDaSala),
  fila_entrar: chamada({ p_sala }, fotoDaSala),
  fila_sair: chamada({ p_sala }, fotoDaSala),
  fila_tirar: chamada({ p_sala, p_quem: id }, fotoDaSala),
  fila_chamar: chamada({ p_sala }, fotoDaSala),
  fila_volta: chamada({ p_sala, p_rodada: linha }, fotoDaSala),
  /** Full: P0001 with the hint "pista_cheia". */
  sala_assistir: chamada({ p_sala, p_liga: sim }, fotoDaSala),
  sala_carro: chamada({ p_sala, p_carro: modelo, p_build: build, p_pintura: talvez(pintura) }, nada),
  sala_carros: chamada({ p_sala }, lista(v.object(carroNaSala))),
};

// ---------------------------------------------------------------- teams

export const EMBLEMAS_DE_EQUIPE = [
  "raio",
  "pistao",
  "chama",
  "estrela",
  "coroa",
  "turbina",
  "bandeira",
  "roda",
  "chave",
  "escudo",
  "asa",
  "velocimetro",
] as const;

/**
 * Six hex digits in either case: "#1A2b3c" passes, "#fff" and "red" don't.
 */
const cor = v.pipe(t, v.regex(/^#[0-9a-f]{6}$/i));
/**
 * Creating and editing take the same complete set, so an edit has to send the unchanged fields as
 * well. The tag allows capitals and digits only: "AB1" passes and "ab1" is refused, so convert
 * typed text first.
 */
const dadosDaEquipe = {
  p_nome: texto(24),
  p_sigla: v.pipe(t, v.regex(/^[A-Z0-9]{2,4}$/)),
  p_cor1: cor,
  p_cor2: cor,
  p_emblema: v.picklist(EMBLEMAS_DE_EQUIPE),
};
/**
 * Leaves out `codigo`, because `equipe_info` returns these fields for whatever team is asked
 * about, and the code is what `entrar_equipe` takes to let somebody join.
 */
const equipe = { id, nome: t, sigla: t, cor1: t, cor2: t, emblema: t, capitao: id };
/**
 * `capitao` is a boolean on each member but an account id on the team itself. Time, car and
 * category may be null, so sorting by `et` needs a place for members without one.
 */
const membros = lista(
  v.object({ ...quem, capitao: sim, et: nulavel(n), carro: nulavel(t), categoria: nulavel(categoria) }),
);
/**
 * Adds the joining code to the public fields. Calls that change the team return this whole object,
 * so the caller can replace its copy instead of patching it.
 */
export const minhaEquipe = v.object({ equipe: v.object({ ...equipe, codigo: t }), membros });

/**
 * `minha_equipe` answers null for a driver without a team. `equipes_de` takes up to 200 accounts
 * and returns rows that carry their `user_id`: look them up by it, as the schema promises neither
 * the order nor a row for each account. In `ranking_equipes`, `membros` is a count, not the list
 * it is elsewhere.
 */
const equipes = {
  minha_equipe: chamada({}, nulavel(minhaEquipe)),
  criar_equipe: chamada(dadosDaEquipe, minhaEquipe),
  editar_equipe: chamada(dadosDaEquipe, minhaEquipe),
  entrar_equipe: chamada({ p_codigo: v.pipe(t, v.regex(/^[A-Z0-9]{6}$/)) }, minhaEquipe),
  sair_equipe: chamada({}, nada),
  passar_capitania: chamada({ p_para: id }, minhaEquipe),
  tirar_da_equipe: chamada({ p_quem: id }, minhaEquipe),
  novo_codigo_equipe: chamada({}, minhaEquipe),
  equipe_info: chamada({ p_equipe: id }, nulavel(v.object({ equipe: v.object(equipe), membros }))),
  ranking_equipes: chamada(
    { p_local: lugar, p_categoria: talvez(categoria), p_limite: limite },
    lista(
      v.object({
        ...etiqueta,
        pos: n,
        membros: n,
        pilotos: n,
        media: nulavel(n),
        melhor: nulavel(n),
        eu: sim,
      }),
    ),
  ),
  equipes_de: deTodos({ p_users: v.pipe(lista(id), v.maxLength(200)) }, lista(v.object({ user_id: id, ...etiqueta }))),
};

// ---------------------------------------------------------------- chat

const p_canal = v.pipe(t, v.regex(/^(geral|equipe:[0-9a-f-]{36})$/));

/**
 * A refused message is a regular answer with `ok` false and a reason, so check `ok` before reading
 * `mensagem`. A text of 300 characters exceeds `TEXTO_CHAT_MAX` but passes this schema and can be
 * answered with "longo"; one of 5,000 already fails here. `p_horas` goes up to 24 * 366 = 8,784.
 */
const chat = {
  chat_historico: chamada({ p_canal, p_limite: limite }, v.object({ ok: sim, mensagens: lista(mensagemDeChat) })),
  chat_enviar: chamada(
    /** Longer texts than allowed arrive too: they get their own refusal. */
    { p_canal, p_texto: texto(4_000) },
    v.variant("ok", [
      v.object({ ok: v.literal(true), mensagem: mensagemDeChat }),
      v.object({
        ok: v.literal(false),
        erro: v.picklist([
          "rapido",
          "repetida",
          "link",
          "contato",
          "palavrao",
          "longo",
          "vazio",
          "canal",
          "sem_conta",
          "silenciado",
        ]),
        ate: v.nullish(data),
      }),
    ]),
  ),
  chat_denunciar: chamada(
    { p_mensagem: linha, p_motivo: v.picklist(["ofensa", "spam", "golpe"]) },
    v.object({ ok: sim }),
  ),
  chat_moderar: chamada({ p_mensagem: linha, p_horas: inteiro(0, 24 * 366) }, nada),
};

// ---------------------------------------------------------------- championships

export const GRUPOS_DO_CAMPEONATO = ["promod", "fl", "awd", "dta", "tta", "dtb", "ttb", "dtc", "tst", "sl"] as const;

/**
 * Checks what drivers send as well as what the panel returns. A group missing from the list above
 * makes a whole `camp_painel` answer fail, not just the entry that names it.
 */
const grupo = v.picklist(GRUPOS_DO_CAMPEONATO);
/**
 * One timed run with everything needed to show it again. `sessenta` and `pintura` may be missing
 * and come out as null after parsing, so later code sees one form of "none". `categoria` differs:
 * it may be null but has to be sent. `entradas` is the reverse and may be left out but not null.
 * The limits refuse a run rather than clamp it: an `rt` of 5.2 fails the whole object.
 */
export const passadaDeCampeonato = v.object({
  categoria: nulavel(categoria),
  distancia,
  carro: modelo,
  et,
  rt: numero(0, 5),
  vel: numero(0, 599),
  sessenta: v.nullish(numero(0.5, 10), null),
  cv: inteiro(1, 20_000),
  peso: inteiro(200, 5_000),
  pintura: v.nullish(pintura, null),
  build,
  fantasma,
  versao: texto(20),
  entradas: v.optional(entradas),
});
/** What a driver sends who has no time. */
const semPassada = v.union([
  v.object({ queimou: v.literal(true) }),
  v.object({ quebrou: v.literal(true), motivo: v.optional(v.picklist(["suspensao", "empinou"])) }),
]);
/**
 * An account on one side of a pairing, or nobody. The winner uses it too, so null there means that
 * none is named.
 */
const lado = nulavel(id);
/**
 * Also serves for team tags and remarks, so it promises only a string or null.
 */
const nome = nulavel(t);

/**
 * `camp_painel` brings every edition's state in one answer, with the ids that the other calls
 * need: an edition's for entering and qualifying, a pairing's for racing. Qualifying accepts only
 * a timed run, while `camp_correr` also takes a false start or a breakdown. An object such as
 * {queimou: true} fails the first schema for want of a car and a time, then matches the second.
 * `venceu` may be null, so don't read a falsy value as a defeat.
 */
const campeonatos = {
  camp_painel: chamada(
    {},
    v.object({
      edicoes: lista(
        v.object({
          id: linha,
          serie: t,
          titulo: t,
          estado: v.picklist(["tomada", "chave", "fim"]),
          abre_em: data,
          tomada_ate: data,
          inscritos: v.record(t, n),
          grupos: lista(grupo),
          campeoes: lista(v.object({ grupo, apelido: t, sigla: nome })),
          minha: nulavel(v.object({ grupo, carro: t, et: nulavel(n), passadas: n, seed: nulavel(n) })),
          tomada: lista(v.object({ user_id: id, apelido: t, sigla: nome, et: n })),
          chave: lista(
            v.object({
              id: linha,
              rodada: n,
              rodadas: n,
              a: lado,
              a_nome: nome,
              a_sigla: nome,
              a_et: nulavel(n),
              a_corre: sim,
              b: lado,
              b_nome: nome,
              b_sigla: nome,
              b_et: nulavel(n),
              b_corre: sim,
              decidido: sim,
              vencedor: lado,
              wo: sim,
              obs: nome,
              prazo: nulavel(data),
            }),
          ),
        }),
      ),
    }),
  ),
  camp_inscrever: chamada({ p_edicao: linha, p_grupo: grupo, p_carro: modelo }, nada),
  camp_tomada: chamada({ p_edicao: linha, p_passada: passadaDeCampeonato }, v.object({ melhor: sim, et: n, pos: n })),
  camp_fantasma: chamada(
    { p_confronto: linha },
    nulavel(
      v.object({
        ...quem,
        carro: t,
        build,
        pintura: nulavel(t),
        fantasma,
        et: n,
        rt,
        vel: n,
        sessenta: nulavel(n),
        categoria: nulavel(categoria),
      }),
    ),
  ),
  camp_correr: chamada(
    { p_confronto: linha, p_passada: v.union([passadaDeCampeonato, semPassada]) },
    v.object({ decidido: sim, venceu: nulavel(sim), eu_et: nulavel(n), obs: nome }),
  ),
  camp_trofeus_de: chamada({}, lista(v.object({ pos: n, titulo: t, et: nulavel(n), em: data, sigla: nome }))),
};

// ---------------------------------------------------------------- moderation

const semDireito = v.object({ ok: v.literal(false) });
/**
 * Makes an answer that is either the given fields with `ok` true or a bare `ok` false. Because
 * `ok` tells the cases apart, TypeScript gives access to the fields only after it has been
 * checked.
 */
const comDireito = <A extends Campos>(campos: A) =>
  v.variant("ok", [v.object({ ok: v.literal(true), ...campos }), semDireito]);

/**
 * These calls need a session like others, and a caller without the right gets `ok` false as an
 * answer to handle. The entries in `detalhe` are all optional: show what is there and don't count
 * on one being present.
 */
const moderacao = {
  admin_contas_suspeitas: chamada(
    { p_limite: limite },
    comDireito({
      contas: lista(
        v.object({
          ...quem,
          motivo: t,
          detalhe: v.object({
            dinheiro: v.nullish(n),
            diamantes: v.nullish(n),
            versao: v.nullish(t),
            dispositivo: v.nullish(t),
            slot: v.nullish(t),
          }),
          passadas: n,
          liberada: sim,
          liberada_em: nulavel(data),
          criada_em: data,
        }),
      ),
      pendentes: n,
    }),
  ),
  admin_conta_quarentena: chamada(
    { p_user: id, p_limite: limite },
    comDireito({
      passadas: lista(
        v.object({
          et: n,
          distancia,
          vel: n,
          carro: t,
          cv: nulavel(n),
          local: lugar,
          motivo: t,
          criado_em: data,
          movida_em: data,
        }),
      ),
    }),
  ),
  admin_liberar_conta: chamada({ p_user: id }, comDireito({ devolvidas: n })),
};

// ---------------------------------------------------------------- the club

const noClube = v.object({
  pilotos: lista(
    v.object({
      id,
      apelido: t,
      numero: n,
      carro: t,
      pintura: nulavel(t),
      nivel: nulavel(n),
      et_pista: nulavel(n),
      eu: sim,
      bv: nulavel(t),
      equipe: nulavel(v.object({ sigla: t })),
    }),
  ),
  total: n,
  online: n,
});

/**
 * Entering and refreshing return the same shape, so one handler can serve both. Builds come
 * separately through `predio_carros`, whose limit of 100 ids equals the largest `p_limite`: the
 * drivers of one refresh fit into one request.
 */
const clube = {
  predio_entrar: chamada(
    {
      p_carro: modelo,
      p_pintura: talvez(pintura),
      p_build: build,
      p_nivel: talvez(nivel),
      ...temposDoCarro,
      p_desafios: sim,
    },
    noClube,
  ),
  predio_agora: chamada({ p_limite: limite }, noClube),
  predio_carros: chamada({ p_ids: v.pipe(lista(id), v.maxLength(100)) }, lista(v.object(carroNaSala))),
};

/**
 * Names have to be unique across the groups: in a spread, a later entry silently replaces an
 * earlier one of the same name. There is no type annotation, because a general record type would
 * lose the exact keys that the types below depend on.
 */
export const PROCEDIMENTOS = {
  ...linhas,
  ...conta,
  ...tempos,
  ...rachas,
  ...presenca,
  ...salas,
  ...grupos,
  ...equipes,
  ...chat,
  ...campeonatos,
  ...moderacao,
  ...clube,
};

type Procedimentos = typeof PROCEDIMENTOS;
/**
 * A union of the table's keys, so a misspelt name such as "proxima" doesn't compile.
 */
export type NomeDeProcedimento = keyof Procedimentos;
/** `{}` alone would take any record. */
type SoEstes<T> = [keyof T] extends [never] ? Record<string, never> : T;
/**
 * The input side of the schema: what `talvez` wraps may be left out. `SoEstes` keeps procedures
 * without arguments strict, so `minha_equipe` takes {} and rejects {p_user: ...}.
 */
export type ArgsDe<N extends NomeDeProcedimento> = SoEstes<v.InferInput<Procedimentos[N]["args"]>>;
/**
 * The output side: the value as it stands after parsing, with defaults filled in.
 */
export type RespostaDe<N extends NomeDeProcedimento> = v.InferOutput<Procedimentos[N]["resposta"]>;

/** Calls one procedure; a call that doesn't fit doesn't compile. */
export type Chama = <N extends NomeDeProcedimento>(nome: N, args: ArgsDe<N>) => Promise<RespostaDe<N>>;

export type FotoDaSala = v.InferOutput<typeof fotoDaSala>;
export type MinhaEquipe = v.InferOutput<typeof minhaEquipe>;
/**
 * Input, unlike the two types above, since the game builds this value to send it. The output type
 * would demand `sessenta` and `pintura` even where they are null.
 */
export type PassadaDeCampeonato = v.InferInput<typeof passadaDeCampeonato>;
