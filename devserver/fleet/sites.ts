/**
 * Holds the fixed places of the demo fleet and answers two questions about them: how far apart two
 * positions are, and which site an address text means. Every place is built by one helper that
 * derives the code and the full address from a few arguments, and all of them are then gathered
 * into one list that the address lookup searches in order.
 */
export interface Site {
  id: number;
  code: string;
  name: string;
  province: string;
  city: string;
  district: string;
  address: string;
  /** GCJ-02, like every coordinate of the back end. */
  longitude: number;
  latitude: number;
}

/**
 * `place` is four parts parted by single spaces; a fifth would be dropped. A province equal to its
 * city is left out of the address, so "上海市 上海市 青浦区 …" starts with "上海市青浦区".
 */
function site(id: number, name: string, place: string, longitude: number, latitude: number): Site {
  const [province = '', city = '', district = '', street = ''] = place.split(' ');
  const address = `${province === city ? '' : province}${city}${district}${street}`;
  return { id, code: String(id), name, province, city, district, address, longitude, latitude };
}

/** The allocation centres between which the fleet runs. */
export const centres = {
  shanghai: site(200001, '上海分拨中心', '上海市 上海市 青浦区 华徐公路3029号', 121.2526, 31.2213),
  suzhou: site(215001, '苏州分拨中心', '江苏省 苏州市 相城区 望亭镇海盛路68号', 120.4561, 31.4279),
  nanjing: site(210001, '南京分拨中心', '江苏省 南京市 江宁区 禄口街道启航大道18号', 118.8402, 31.7745),
  hangzhou: site(310001, '杭州分拨中心', '浙江省 杭州市 萧山区 靖江街道保税路299号', 120.4618, 30.2376),
  hefei: site(230001, '合肥分拨中心', '安徽省 合肥市 肥东县 撮镇镇东兴大道56号', 117.4786, 31.8093),
  wuhan: site(430001, '武汉分拨中心', '湖北省 武汉市 东西湖区 走马岭街道汇通大道12号', 114.0347, 30.6452),
};

export const branches = {
  jiading: site(201801, '上海嘉定网点', '上海市 上海市 嘉定区 宝安公路2889号', 121.2874, 31.3291),
  kunshan: site(215301, '昆山花桥网点', '江苏省 苏州市 昆山市 花桥镇金中路35号', 121.0863, 31.3012),
  ningbo: site(315001, '宁波北仑网点', '浙江省 宁波市 北仑区 富春江路668号', 121.8211, 29.9054),
};

/** Where the service staff work. */
export const serviceStation = site(
  900001,
  '青浦顺达汽车服务站',
  '上海市 上海市 青浦区 嘉松中路1588号',
  121.2187,
  31.2309,
);

/**
 * Centres come first, so when `siteAt` falls back to the city, an address in 苏州市 gives the Suzhou
 * centre and not the Kunshan branch.
 */
export const allSites = [...Object.values(centres), ...Object.values(branches), serviceStation];

type Position = Pick<Site, 'longitude' | 'latitude'>;

/** As the crow flies; exact enough over the distances of one region. */
export function metresBetween(a: Position, b: Position) {
  // A degree of longitude shrinks with latitude: at 31° the cosine is about 0.857, which leaves
  // some 95 km of the 111 km.
  const eastward = (a.longitude - b.longitude) * Math.cos((a.latitude * Math.PI) / 180);
  return Math.round(Math.hypot(eastward, a.latitude - b.latitude) * 111_195);
}

/**
 * Tries the full address or name on all sites before settling for the city, since a city match on
 * an early site would otherwise hide an exact match on a later one. Undefined when nothing
 * matches.
 */
export const siteAt = (address: string) =>
  allSites.find((site) => address.includes(site.address) || address.includes(site.name)) ??
  allSites.find((site) => address.includes(site.city));
