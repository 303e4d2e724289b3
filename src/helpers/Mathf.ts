/** Metres between two places a degree of latitude apart. */
const DEGREE = 111_194.926;
const EARTH_RADIUS = 6_371_000;

/** Angles, chance and distances. */
export const Mathf = {
  /** The server places its markers with this pi as well. */
  Radians: (degrees: number): number => (3.1415926 * degrees) / 180,

  /** A whole number from min to max, both included. */
  randRange: (min: number, max: number): number => Math.floor(Math.random() * (max - min + 1)) + min,

  /** Metres of one degree of longitude. */
  LngDistancePerDegress: (latitude: number): number => DEGREE * Math.cos(Mathf.Radians(latitude)),

  /** Metres between two places. */
  GetDistance(latitude1: number, longitude1: number, latitude2: number, longitude2: number): number {
    const [lat1, lng1, lat2, lng2] = [latitude1, longitude1, latitude2, longitude2].map(Mathf.Radians) as [
      number,
      number,
      number,
      number,
    ];
    const cosine = Math.cos(lat1) * Math.cos(lat2) * Math.cos(lng1 - lng2) + Math.sin(lat1) * Math.sin(lat2);
    // Rounding can carry the cosine of (nearly) equal places beyond 1.
    return EARTH_RADIUS * Math.acos(Math.min(Math.max(cosine, -1), 1));
  },
};
