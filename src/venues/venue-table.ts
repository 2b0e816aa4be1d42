import { nuvensCen } from "./clouds";
import { frenteCen } from "./foreground-band";
import { chaoCen } from "./ground-surface";
import { morrosCen } from "./hills";
import { cam_ } from "./scenery";
import type { Cenario } from "./scenery-records";

/** Every venue by its id. */
export const CENARIOS: Record<string, Cenario> = {
  posto: {
    rua: true,
    nome: "Posto Brasil",
    *monta(C, Pal) {
      if (Pal.periodo !== "noite" || Pal.chuva) C.camadas.push(cam_(0.012, -100, nuvensCen(Pal, 3, 5), { deriva: 2 }));
      yield C.camadas.push(
        cam_(0.025, 60, morrosCen(Pal, 21, { h: 116, favela: 0.85, base1: 64, amp1: 20, base2: 46 })),
      );
      yield chaoCen(C, Pal, "rua");
      C.faixaPedestre = 30;
      frenteCen(C, Pal, "rua");
    },
  },
  avenida: {
    rua: true,
    nome: "Avenida Industrial",
    *monta(C, Pal) {
      if (Pal.periodo !== "noite" || Pal.chuva) C.camadas.push(cam_(0.012, -100, nuvensCen(Pal, 5, 5), { deriva: 2 }));
      yield C.camadas.push(cam_(0.02, 96, morrosCen(Pal, 23, { h: 80 })));
      yield chaoCen(C, Pal, "avenida");
      frenteCen(C, Pal, "avenida");
    },
  },
  pista: {
    nome: "Autódromo",
    *monta(C, Pal) {
      if (Pal.periodo !== "noite" || Pal.chuva) C.camadas.push(cam_(0.012, -100, nuvensCen(Pal, 7, 9), { deriva: 3 }));
      yield C.camadas.push(cam_(0.025, 86, morrosCen(Pal, 27)));
      yield chaoCen(C, Pal, "pista");
      frenteCen(C, Pal, "pista");
    },
  },
};
