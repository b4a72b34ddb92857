import type { District } from '@/core/api/basicData';

export type CityPath = Pick<District, 'label' | 'value'>[];

/** The nodes chosen so far, from the top down, and the level whose list shows. */
export interface CityWalk {
  chosen: readonly District[];
  level: number;
}

/** A city that is its own province lists itself as its first child, and ends the walk like a leaf. */
function leadsFurther({ value, children }: District) {
  const [firstChild] = children ?? [];
  return firstChild !== undefined && firstChild.value !== value;
}

export const shownNodes = (tree: readonly District[], { chosen, level }: CityWalk) =>
  level === 0 ? tree : (chosen[level - 1]?.children ?? []);

/** One label for each level reached. */
export function tabLabels({ chosen }: CityWalk) {
  const last = chosen.at(-1);
  const labels = chosen.map(({ label }) => label);
  return !last || leadsFurther(last) ? [...labels, '请选择'] : labels;
}

/** The walk after a press on a node of the shown list, and the path when that was a final choice. */
export function pressNode(walk: CityWalk, node: District): { walk: CityWalk; path?: CityPath } {
  const chosen = [...walk.chosen.slice(0, walk.level), node];
  if (leadsFurther(node)) return { walk: { chosen, level: walk.level + 1 } };
  return { walk: { chosen, level: walk.level }, path: chosen.map(({ label, value }) => ({ label, value })) };
}
