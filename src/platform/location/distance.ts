/**
 * Gives the great-circle distance in kilometres between two points in degrees, by the haversine
 * formula.
 */
const EARTH_RADIUS_KM = 6371;

const deg2rad = (degrees: number) => (degrees * Math.PI) / 180;

export function getDistanceFromLatLonInKM(lat1: number, lon1: number, lat2: number, lon2: number) {
  const haversine = (degrees: number) => Math.sin(deg2rad(degrees) / 2) ** 2;
  const a = haversine(lat2 - lat1) + Math.cos(deg2rad(lat1)) * Math.cos(deg2rad(lat2)) * haversine(lon2 - lon1);
  // One degree of latitude along a meridian comes to 6371 * π / 180, about 111.2 km.
  return EARTH_RADIUS_KM * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}
