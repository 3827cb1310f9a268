/** How the maps of the journeys are laid out. The pictures of the maps are drawn from the same measures. */
export interface JourneyNodeLayout {
  /** Measures of the design; the screen's width scales it. */
  width: number;
  height: number;
  node: { width: number; height: number };
  /** For each node from the top: the room below the one before, and the distance from the left. */
  spots: [gap: number, left: number][];
}

/** Left upper corner of each node, in units of the design. */
export function cornersOf({ spots, node }: JourneyNodeLayout): { left: number; top: number }[] {
  let top = -node.height;
  return spots.map(([gap, left]) => {
    top += node.height + gap;
    return { left, top };
  });
}

export const ICE: JourneyNodeLayout = {
  width: 746,
  height: 7376,
  node: { width: 100, height: 100 },
  spots: [
    [0, 400],
    [270, 240],
    [220, 380],
    [300, 500],
    [200, 280],
    [200, 140],
    [200, 260],
    [220, 420],
    [300, 240],
    [280, 500],
    [300, 280],
    [250, 140],
    [240, 300],
    [240, 500],
    [152, 183],
    [256, 300],
    [300, 100],
    [200, 480],
    [250, 100],
    [150, 240],
    [300, 520],
  ],
};

/** Where the missions of a map with a banner begin in its ground, in points of a screen 375 wide. */
export const MAP_HEAD = 175;

/** How wide the words are that hang below a node of the ice map, in points. */
export const ICE_WORDS = 148;

export const FESTIVAL: JourneyNodeLayout = {
  width: 375,
  height: 4580,
  node: { width: 60, height: 60 },
  spots: [
    [0, 228],
    [130, 127],
    [88, 184],
    [122, 252],
    [90, 176],
    [116, 71],
    [412, 37],
    [108, 252],
    [71, 35],
    [149, 231],
    [178, 54],
    [112, 262],
    [80, 45],
    [141, 231],
    [81, 70],
    [95, 221],
    [446, 32],
    [117, 68],
    [118, 284],
    [170, 36],
    [110, 258],
  ],
};

export const CULTURE: JourneyNodeLayout = {
  width: 375,
  height: 6915,
  node: { width: 90, height: 83 },
  spots: [
    [400, 210],
    [90, 68],
    [100, 216],
    [80, 78],
    [170, 176],
    [116, 78],
    [130, 230],
    [140, 70],
    [146, 176],
    [170, 100],
    [412, 182],
    [110, 100],
    [80, 210],
    [70, 80],
    [30, 220],
    [150, 120],
    [136, 184],
    [70, 82],
    [104, 170],
    [100, 140],
    [70, 84],
    [234, 90],
    [54, 200],
    [94, 90],
    [84, 194],
    [124, 96],
    [80, 210],
    [170, 78],
    [90, 220],
    [90, 80],
    [110, 232],
    [80, 72],
  ],
};

/** The reward card above a node of the culture map, in points: it stays whole on narrow phones. */
export const REWARD_CARD = 180;
const CARD_HEIGHT = 190;
/** How far it leans to one side and still points at its node; what lies further under it can't be cleared. */
const LEAN = 40;
const REACH = 100;
/** Where it begins on a screen that wide: over its node, and beside the one before where that reaches up to it. */
export function rewardCardLeft(index: number, screen: number) {
  const { spots, node, width } = CULTURE;
  const scale = screen / width;
  const [gap, left] = spots[index];
  const before = spots[index - 1]?.[1] ?? 0;
  const over = (left + node.width / 2) * scale - REWARD_CARD / 2;
  const aside =
    before < left
      ? Math.max(0, (before + node.width) * scale + 2 - over)
      : Math.min(0, before * scale - 2 - REWARD_CARD - over);
  const helps = gap * scale < CARD_HEIGHT && Math.abs(aside) < REACH;
  const lean = helps ? Math.max(-LEAN, Math.min(LEAN, aside)) : 0;
  return Math.min(Math.max(over + lean, 8), screen - 8 - REWARD_CARD);
}

/** Pako's width, and his feet from the node's middle, in points of a screen 375 wide. */
type Wait = [width: number, aside: number, down: number];

/**
 * Where Pako waits at each mission: on a terrace's floor, clear of the road, of nodes and what stands there, of the open
 * card, and of the names, which run away from their nodes.
 */
export const WAITS: Record<'ice' | 'festival' | 'culture', Wait[]> = {
  ice: [
    [112, -135, 100],
    [100, 86, 4],
    [112, 49, -17],
    [112, -83, -2],
    [112, -42, -14],
    [106, 95, -2],
    [112, 58, 1],
    [94, -82, 4],
    [82, 71, 4],
    [112, 40, -41],
    [112, -45, -17],
    [112, 92, -2],
    [88, 47, -5],
    [112, -104, -2],
    [106, -29, -26],
    [76, 56, 4],
    [112, 103, -2],
    [106, 32, -29],
    [112, -17, -35],
    [112, 56, 1],
    [112, -108, 1],
  ],
  festival: [
    [106, -128, 112],
    [112, -57, -20],
    [112, 51, -20],
    [112, -98, -17],
    [112, -37, -29],
    [106, -46, -41],
    [112, 63, -17],
    [112, 25, -32],
    [112, -7, -47],
    [112, 43, -35],
    [94, -35, -44],
    [112, 21, -38],
    [112, -17, -41],
    [112, 40, -29],
    [100, -27, -32],
    [112, 59, -38],
    [112, 104, -17],
    [112, 53, -17],
    [112, 2, -71],
    [112, -8, -56],
    [112, 19, -35],
  ],
  culture: [
    [88, -137, 7],
    [112, 113, 85],
    [94, -140, 7],
    [94, 142, 7],
    [112, 95, 85],
    [94, -74, 94],
    [88, 53, 103],
    [108, 102, 114],
    [112, 92, 133],
    [106, -90, 88],
    [112, -91, 97],
    [112, 108, 85],
    [100, -143, 7],
    [88, 182, 82],
    [100, 57, 115],
    [112, 97, 127],
    [112, -108, 85],
    [112, 96, 88],
    [94, 110, 67],
    [88, -136, -44],
    [100, 58, 184],
    [88, 133, 94],
    [112, -130, 85],
    [88, 139, 7],
    [112, -133, 115],
    [94, 142, 7],
    [112, -146, 160],
    [88, 139, 7],
    [88, -138, 7],
    [112, 131, 97],
    [100, -150, 4],
    [112, 133, 94],
  ],
};
