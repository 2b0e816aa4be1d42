import { porModelo } from "../../core";

/** Model years. */
export const ANO_CARRO = porModelo<number>({
  ...{ fernao: 1986, fernao_sedan: 1987, imperial_cupe: 1979, imperial_rural: 1980 },
  ...{ fusca: 1978, chevette: 1987, astra: 2000, fernao_picape: 1990 },
  ...{ polux: 1998, altair: 2001, cometa_picape: 1989, fernao_perua: 1991 },
  ...{ lida: 2003, atlas: 1993, bravio: 1977, lince: 2004 },
  ...{ soberano: 1995, varsa: 2015, kensei: 2008, brisa: 1998 },
  ...{ brisa_picape: 2001, sabia: 1982, vertice: 1999, pipo: 2017 },
  ...{ fernao3: 2002, carijo: 1994, cerrado: 2004, jaguatirica: 2018 },
  ...{ jaguatirica_v6: 2019, boiadeira: 1998, tropeira: 1993, impar: 1996 },
  ...{ pareo: 2001, caicara: 1986, temporal: 1994, marola_perua: 1999 },
  ...{ marola: 2000, imperial_embaixador: 1991, soberano_perua: 1996, santa_luzia: 1986 },
});
