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

/** How wide the words are that hang below a node of the ice map, in points. */
export const ICE_WORDS = 148;

/** The reward card above a node of the culture map, in points: it stays whole on narrow phones. */
export const REWARD_CARD = 180;
/** Where it begins on a screen that wide. */
export const rewardCardLeft = (nodeLeft: number, screen: number) =>
  Math.min(nodeLeft - 45, screen - 8 - REWARD_CARD);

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

/**
 * Where Pako waits at each festival mission, in units of its map: his width, and his feet from the node's middle. Names run
 * away from the nodes, so he stands on their other side, or on the name where the edge is too near. The road stays free.
 */
export const FESTIVAL_WAITS: [width: number, aside: number, down: number][] = [
  // Below the banner there is no room beside the node: he is on the terrace below.
  [112, -196, 129],
  [112, -78, 8],
  [112, 78, 25],
  [96, 42, -50],
  [112, 102, 25],
  [112, -42, -44],
  [112, 58, -19],
  [112, 30, -26],
  [90, -14, -38],
  [112, 52, -12],
  [108, -28, -50],
  [112, 20, -38],
  [100, -16, -38],
  [112, 52, -12],
  [112, -40, -20],
  [112, 66, 2],
  [112, 96, -19],
  [112, 42, -19],
  [82, 18, -50],
  [100, -12, -50],
  [112, 26, -26],
];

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
