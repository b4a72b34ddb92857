/*
 * Supplies the province and city tree from storage when a filled copy is there, and otherwise from
 * the server, storing what it fetched for the next call.
 */
import { type District, getProvinceCityTree } from '@/core/api/basicData';
import { dataOf } from '@/core/http/envelope';
import { parseJson } from '@/core/json';
import { storage } from '@/platform/storage';

const STORAGE_KEY = 'cityList';

/** The province and city tree, fetched once and then kept on the phone for good. */
export const CityService = {
  async getCityList(): Promise<District[]> {
    // A failed read counts as nothing stored, and so does anything parsed that is not an array;
    // `load` then turns to the server.
    const stored = parseJson(await storage.get(STORAGE_KEY).catch(() => null));
    return Array.isArray(stored) ? stored : [];
  },

  init: (list: District[] = []) => storage.set(STORAGE_KEY, JSON.stringify(list)),

  async load(): Promise<District[]> {
    const stored = await CityService.getCityList();
    if (stored.length > 0) return stored;
    const fetched = dataOf(await getProvinceCityTree());
    if (!fetched) return [];
    // Storing may fail without harm to the caller, who still gets the fetched tree.
    await CityService.init(fetched).catch((error: unknown) => console.warn('[cities] not stored', error));
    return fetched;
  },
};
