import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Metres a frame, and the state of the scene, at full speed. */
const NO_LIMITE = { v: 75, dpx: 75, kVel: 1 };

/** Runs `mede` in the page for every venue at night, which has most lights, and takes the worst. */
async function piorCenario(navegador: Navegador, qual: "montagem" | "quadro"): Promise<number> {
  const jogo = await navegador.abre();
  const pior = await jogo.page.evaluate(
    ([qual, est]) => {
      const { rq } = window;
      const montagem = (id: string): number => {
        let maior = 0;
        for (let pronto = false; !pronto; ) {
          const inicio = performance.now();
          pronto = rq.cenarioDaTela({ id, periodo: "noite", chuva: false }).ms !== undefined;
          maior = Math.max(maior, performance.now() - inicio);
        }
        return maior;
      };
      const quadro = (id: string): number => {
        const cfg = { id, periodo: "noite", chuva: false };
        rq.preparaBorroesCen(rq.cenarioPronto(cfg));
        const quadros = 400;
        const inicio = performance.now();
        for (let i = 0; i < quadros; i++) {
          const cena = rq.estadoCena({ ...est, t: i / 60 });
          const cam = i * 1.25;
          rq.desenhaCenarioFundo(rq.g0, cam, cfg, cena);
          rq.riscosVelocidadeCen(rq.g0, cam, cena, false);
          rq.desenhaCenarioFrente(rq.g0, cam, cfg, cena);
          rq.poeiraCen(rq.g0, cam, cena, true);
          rq.riscosVelocidadeCen(rq.g0, cam, cena, true);
        }
        return (performance.now() - inicio) / quadros;
      };
      return Math.max(...Object.keys(rq.CENARIOS).map(qual === "montagem" ? montagem : quadro));
    },
    [qual, NO_LIMITE] as const,
  );
  await jogo.fecha();
  return pior;
}

export const medidas: Medida[] = [
  {
    nome: "maior parada ao montar um cenário",
    unidade: "ms",
    limite: 250,
    mede: (navegador) => piorCenario(navegador, "montagem"),
  },
  {
    nome: "script de um quadro do cenário a 270 km/h",
    unidade: "ms",
    limite: 2,
    mede: (navegador) => piorCenario(navegador, "quadro"),
  },
];
