/*
 * Builds the tile icons once, at import, and keeps them as constants by name. Each pairs a Lucide
 * line glyph with one of six hues, stacked as a gradient square, a faint sheen and the white
 * glyph. A counter in the module gives every picture its own gradient id, so it has to be
 * initialised above the table, whose calls run while the module loads.
 */
import arrowLeftRightGlyph from 'lucide-static/dist/esm/icons/arrow-left-right.mjs';
import calendarCheckGlyph from 'lucide-static/dist/esm/icons/calendar-check.mjs';
import cctvGlyph from 'lucide-static/dist/esm/icons/cctv.mjs';
import clipboardListGlyph from 'lucide-static/dist/esm/icons/clipboard-list.mjs';
import cogGlyph from 'lucide-static/dist/esm/icons/cog.mjs';
import containerGlyph from 'lucide-static/dist/esm/icons/container.mjs';
import dropletGlyph from 'lucide-static/dist/esm/icons/droplet.mjs';
import dropletsGlyph from 'lucide-static/dist/esm/icons/droplets.mjs';
import filePenLineGlyph from 'lucide-static/dist/esm/icons/file-pen-line.mjs';
import filePlusGlyph from 'lucide-static/dist/esm/icons/file-plus.mjs';
import fireExtinguisherGlyph from 'lucide-static/dist/esm/icons/fire-extinguisher.mjs';
import fuelGlyph from 'lucide-static/dist/esm/icons/fuel.mjs';
import gaugeGlyph from 'lucide-static/dist/esm/icons/gauge.mjs';
import graduationCapGlyph from 'lucide-static/dist/esm/icons/graduation-cap.mjs';
import hammerGlyph from 'lucide-static/dist/esm/icons/hammer.mjs';
import keyRoundGlyph from 'lucide-static/dist/esm/icons/key-round.mjs';
import layersGlyph from 'lucide-static/dist/esm/icons/layers.mjs';
import lifeBuoyGlyph from 'lucide-static/dist/esm/icons/life-buoy.mjs';
import listChecksGlyph from 'lucide-static/dist/esm/icons/list-checks.mjs';
import newspaperGlyph from 'lucide-static/dist/esm/icons/newspaper.mjs';
import packageGlyph from 'lucide-static/dist/esm/icons/package.mjs';
import receiptJapaneseYenGlyph from 'lucide-static/dist/esm/icons/receipt-japanese-yen.mjs';
import receiptTextGlyph from 'lucide-static/dist/esm/icons/receipt-text.mjs';
import satelliteDishGlyph from 'lucide-static/dist/esm/icons/satellite-dish.mjs';
import scanSearchGlyph from 'lucide-static/dist/esm/icons/scan-search.mjs';
import shieldCheckGlyph from 'lucide-static/dist/esm/icons/shield-check.mjs';
import stampGlyph from 'lucide-static/dist/esm/icons/stamp.mjs';
import truckGlyph from 'lucide-static/dist/esm/icons/truck.mjs';
import walletGlyph from 'lucide-static/dist/esm/icons/wallet.mjs';
import warehouseGlyph from 'lucide-static/dist/esm/icons/warehouse.mjs';
import wrenchGlyph from 'lucide-static/dist/esm/icons/wrench.mjs';
import { canvas, faded, gradient, outline, path, place, rect, solid, WHITE } from '@/icons/draw';

/** From the top of a tile to its foot. */
const HUES = {
  blue: ['#5B9BFF', '#2753F0'],
  teal: ['#3AD4E0', '#0C9FC7'],
  green: ['#4FD9A0', '#13A870'],
  orange: ['#FFBE4D', '#FF8419'],
  red: ['#FF8D7E', '#F2464B'],
  violet: ['#A591FF', '#6B52EC'],
} as const;

/**
 * One string serves all tiles, as it holds neither an id nor a hue. Its outline follows the
 * square's corners of radius 12: the point 37.6, 4.8 lies 9.6 right of and 7.2 above the corner's
 * centre at 28, 12, which is exactly 12 away. A different corner radius on the square needs a new
 * path here.
 */
const sheen = faded(0.14, solid(WHITE, path('M0 12A12 12 0 0 1 12 0h16a12 12 0 0 1 9.6 4.8C30 17 16 24 0 25z')));

let drawn = 0;

/** A white glyph on a rounded square. */
function tile(hue: keyof typeof HUES, glyph: string) {
  const id = `tile${++drawn}`;
  const [top, foot] = HUES[hue];
  // The order matters: the sheen lies over the gradient square, and the glyph follows it so that
  // its lines stay pure white.
  return canvas(
    40,
    40,
    gradient(id, 'down', [0, top], [1, foot]),
    solid(`url(#${id})`, rect(0, 0, 40, 40, 12)),
    sheen,
    place(20, 20, 22, outline(WHITE, glyph, 2)),
  );
}

/**
 * Hues repeat, but each entry has its own glyph. A new entry in the middle shifts the ids after
 * it, which does no harm because each id is used only inside its own picture.
 */
export const tilePictures = {
  todo: tile('blue', listChecksGlyph),
  expenses: tile('orange', receiptTextGlyph),
  fuel: tile('red', fuelGlyph),
  inventory: tile('teal', clipboardListGlyph),
  news: tile('violet', newspaperGlyph),
  repair: tile('blue', wrenchGlyph),
  fleetRepair: tile('teal', warehouseGlyph),
  emergencyKit: tile('red', fireExtinguisherGlyph),
  violation: tile('orange', cctvGlyph),
  urea: tile('teal', dropletsGlyph),
  insurance: tile('green', shieldCheckGlyph),
  training: tile('violet', graduationCapGlyph),
  dailyExpenses: tile('orange', walletGlyph),
  handover: tile('blue', keyRoundGlyph),
  trailerTransfer: tile('green', arrowLeftRightGlyph),
  tyre: tile('violet', lifeBuoyGlyph),
  newOrder: tile('blue', filePlusGlyph),
  inspection: tile('green', scanSearchGlyph),
  trailer: tile('teal', containerGlyph),
  trailerMove: tile('orange', truckGlyph),
  attendance: tile('green', calendarCheckGlyph),
  device: tile('red', satelliteDishGlyph),
  supplement: tile('orange', filePenLineGlyph),
  maintenance: tile('teal', cogGlyph),
  batchRepair: tile('violet', layersGlyph),
  repairTask: tile('green', hammerGlyph),
  greasing: tile('orange', dropletGlyph),
  bill: tile('blue', receiptJapaneseYenGlyph),
  upkeep: tile('green', gaugeGlyph),
  stocking: tile('teal', packageGlyph),
  annualAudit: tile('red', stampGlyph),
};
