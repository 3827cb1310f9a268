/*
 * Draws the twelve signs of the zodiac on the 96 grid and files each under its own folder and
 * name.
 */
import { svg } from '../../draw';
import { zodiac } from '../../icons';
import type { Recipes } from '../../recipe';

const SIGNS = [
  ['aries', 'aries'],
  ['taurus', 'taurus'],
  ['gemini', 'gemini'],
  ['cancer', 'cancer'],
  ['leo', 'leo'],
  ['virgo', 'virgo'],
  ['libra', 'libra'],
  ['scorpio', 'scorpio'],
  ['sagittarius', 'sagittarius'],
  ['capricorn', 'capricorn'],
  ['aquarius', 'aquarius'],
  ['pisces', 'pisces'],
];

/**
 * A width of 288 gives three pixels per unit.
 */
export const recipes: Recipes = Object.fromEntries(
  SIGNS.map(([file, sign]) => [
    `icons/ic_${file}/ic_${file}.png`,
    { width: 288, draw: () => svg(96, 96, zodiac(sign)) },
  ]),
);
