/** Where the known places lie, by the first two digits of their postcode: kilometres east and north of Kassel. */
const positions: Record<string, [east: number, north: number]> = {
  '01': [295, -29],
  '04': [200, 3],
  '06': [172, 19],
  '10': [272, 135],
  '14': [248, 121],
  '18': [184, 309],
  '20': [35, 249],
  '21': [53, 245],
  '23': [83, 285],
  '24': [44, 335],
  '28': [-48, 197],
  '30': [17, 118],
  '33': [-67, 79],
  '34': [0, 0],
  '39': [149, 91],
  '40': [-188, -9],
  '44': [-140, 22],
  '45': [-172, 17],
  '48': [-129, 72],
  '50': [-176, -41],
  '53': [-166, -64],
  '55': [-85, -146],
  '60': [-56, -133],
  '66': [-173, -230],
  '68': [-71, -202],
  '70': [-22, -281],
  '79': [-114, -369],
  '80': [145, -353],
  '86': [98, -327],
  '90': [111, -207],
  '93': [181, -255],
  '97': [32, -169],
  '99': [107, -37],
};

/** In kilometres, as the crow flies; nothing if one of the postcodes is unknown. */
export function distance(zip: string, otherZip: string): number | undefined {
  const [from, to] = [positions[zip.slice(0, 2)], positions[otherZip.slice(0, 2)]];
  return from && to && Math.hypot(from[0] - to[0], from[1] - to[1]);
}
