/*
 * Builds the add, delete and rating icons as SVG text from two shared shapes.
 */
import starGlyph from 'lucide-static/dist/esm/icons/star.mjs';
import { disc, element, largeIcon, outline, path, solid } from './draw';

/**
 * The plus lies inside the disc, so the even-odd fill cuts it out.
 */
const plusDisc = solid('#0000FF', path(`${disc(12, 12, 11)}M11 6.5h2V11h4.5v2H13v4.5h-2V13H6.5v-2H11z`));
export const addItems = largeIcon(plusDisc, { across: 1028 });
/**
 * Turned by 45 degrees, the plus becomes a cross.
 */
export const deleteItems = largeIcon(element('g', { transform: 'rotate(45 12 12)' }, plusDisc));

const ratingStar = (color: string) => largeIcon(outline(color, starGlyph, 1.5, color));
export const selectedStarIcon = ratingStar('#F18D00');
export const unSelectedStarIcon = ratingStar('#CDCDCD');
