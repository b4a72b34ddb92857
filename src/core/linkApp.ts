/*
 * Turns a destination into a pair of links, one for the installed map app and one for its web
 * page, and opens whichever the phone can handle.
 */
import { canOpenUrl, openUrl } from '@/platform/links';

type Coordinate = number | string;

/**
 * The web link wants the longitude first, unlike `baiduLinks`, where the latitude leads. Swapped,
 * they would name another place.
 */
function amapLinks(longitude: number, latitude: number, name: string) {
  return {
    app: `amapuri://route/plan/?sourceApplication=行舟app&dlat=${latitude}&dlon=${longitude}&dev=0&t=0&dname=${name}`,
    web: `https://uri.amap.com/navigation?to=${longitude},${latitude}&mode=car`,
  };
}

function baiduLinks(longitude: number, latitude: number, name: string) {
  const destination = `destination=latlng:${latitude},${longitude}|name:${name}`;
  return {
    app: `baidumap://map/direction?${destination}&coord_type=bd09ll&mode=driving&src=andr.qel.vqapp`,
    web: `https://api.map.baidu.com/direction?${destination}&mode=driving&output=html&coord_type=bd09ll&src=webapp.qel.vqapp`,
  };
}

/** Plans a drive in an outside map app, or on its web page when the app is not installed. Failures are only logged. */
export async function linkApp(
  longitude: Coordinate,
  latitude: Coordinate,
  app: 'gaode' | 'baidu' = 'gaode',
  destinationName = '',
): Promise<void> {
  // `Number('')` is 0, so missing coordinates stop here. Both must be 0: a place on the equator or
  // the prime meridian still goes through.
  if (Number(longitude) === 0 && Number(latitude) === 0) return console.warn('暂时不能导航');

  const linksOf = app === 'gaode' ? amapLinks : baiduLinks;
  // `name` must be encoded before it is put into a link, as the builders insert it unchanged.
  const links = linksOf(Number(longitude), Number(latitude), encodeURIComponent(destinationName));
  try {
    const installed = await canOpenUrl(links.app);
    if (!installed) console.log(`Can't handle url: ${links.app}`);
    // A failed opening is caught here; the outer `catch` is for a failed check.
    await openUrl(installed ? links.app : links.web).catch(console.warn);
  } catch (error) {
    console.error('An error occurred', error);
  }
}
