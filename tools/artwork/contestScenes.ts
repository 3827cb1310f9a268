/** What the server of the school contest shows: its homes, introductions of missions, prizes, banners. */
import { MOODS, POSES } from './acts';
import { card, halo, rays } from './cards';
import { at, fade, uid } from './draw';
import { pako } from './pako';
import { adopt, brightened } from './palette';
import { soft } from './places';
import type { Scene } from './season';
import { crag, DEEP, lamp, lettering, panel, prize, students, summit, wheel } from './summit';
import { text } from './ui';
import { WARDROBE } from './wardrobe';
import { cloud } from './world';

const student = { front: '', wear: WARDROBE.student } as const;

/** The ground of a mission's introduction: a title, Pako on his stage, and three facts. On short phones a button begins at 620. */
const intro = (name: string, words: string, art: () => string, facts: [string, string, string][]): Scene => ({
  w: 390,
  h: 844,
  draw() {
    const k = uid('mi');
    const fact = ([big, small, what]: [string, string, string], i: number) =>
      at(
        20 + i * 121,
        462,
        `${panel(0, 0, 108, 104)}${prize(what, 34, 8, 40)}${text(54, 68, big, { size: 16, anchor: 'middle' })}${text(54, 88, small, { size: 13, weight: 400, anchor: 'middle', fill: '#E9E6FF' })}`,
      );
    return `<defs>${fade(k, 0, 0, 0, 844, [DEEP, '#3A2BB8', '#A24BC8', '#F08AB8', '#4A35C8', '#2A1C8E'])}</defs><rect width="390" height="844" fill="url(#${k})"/>${rays(195, 330, 420, { count: 22, color: '#FFF3C8', opacity: 0.4 })}${halo(195, 340, 195, 190, '#FFF3C8', 0.7)}${soft(cloud(60, 420, 1.6, 0.75, '#FFD0E8') + cloud(330, 400, 1.7, 0.75, '#FFD0E8'), 3)}
      ${lettering(name, 195, 126, 30)}${text(195, 154, words, { size: 14, weight: 500, anchor: 'middle' })}
      <g transform="translate(27 -18) scale(.86)"><path d="M45 476V500A150 32 0 0 0 345 500V476Z" fill="#4A2BA8"/><ellipse cx="195" cy="476" rx="150" ry="32" fill="#C9B8FF"/><ellipse cx="195" cy="476" rx="106" ry="20" fill="none" stroke="#FFE07A" stroke-width="2.600" stroke-dasharray="13 8" stroke-linecap="round"/>${art()}</g>${facts.map(fact).join('')}`;
  },
});

/**
 * A prize for a school with its name, which the app doesn't write. It stands on a stage of the app, which lies from 153
 * to 160 on every phone; the name hangs at the stage's front. `foot` is the empty part of the prize's picture below it.
 */
const trophy = (what: string, name: string, foot: number, size = 136, paint = adopt): Scene => ({
  w: 200,
  h: 200,
  draw() {
    const wide = name.length * 8.4 + 28;
    return `${halo(100, 92, 98, 88, '#FFF3B8', 0.6)}<ellipse cx="100" cy="157" rx="${size * 0.3}" ry="5" fill="${DEEP}" fill-opacity=".4"/>${prize(what, 100 - size / 2, 159 + foot - size, size, paint)}<rect x="${100 - wide / 2}" y="166" width="${wide}" height="30" rx="15" fill="${DEEP}" stroke="#FFE07A" stroke-width="1.500"/>${text(100, 186, name, { size: 15, anchor: 'middle' })}`;
  },
});

/** A prize for a student: a card whose foot the app covers with the count. */
const gift = (what: string, face: string[], edge: string): Scene => ({
  w: 160,
  h: 176,
  draw: () =>
    card(
      160,
      176,
      `${rays(80, 66, 130, { opacity: 0.35 })}${halo(80, 64, 66, 60, '#FFFFFF', 0.35)}${prize(what, 28, 10, 104)}`,
      { face, edge, r: 22, drop: 0, ring: null, rim: 0.6 },
    ),
});

const step = (n: number, words: [string, string], what: string, face: string[], edge: string): Scene => ({
  w: 170,
  h: 150,
  draw: () =>
    card(
      170,
      150,
      `${prize(what, 48, 14, 74)}<circle cx="26" cy="26" r="13" fill="#fff"/>${text(26, 31.5, n, { size: 15, anchor: 'middle', fill: edge })}${words.map((line, i) => text(85, 108 + i * 18, line, { size: 13.5, anchor: 'middle' })).join('')}`,
      { face, edge, r: 20, ring: [130, 30], rim: 0.6 },
    ),
});

const banner = (words: string, more: string, h: number, art: string): Scene => ({
  w: 350,
  h,
  draw() {
    const k = uid('cb');
    return `<defs>${fade(k, 0, 0, 260, h, ['#5B3FE0', '#7A3FD0', '#B04BC8', '#FFB98A'])}<clipPath id="${k}c"><rect width="350" height="${h}" rx="14"/></clipPath></defs><g clip-path="url(#${k}c)"><rect width="350" height="${h}" fill="url(#${k})"/>${halo(236, 60, 100, 50, '#FFF3C8', 0.7)}${art}</g><rect x="1" y="1" width="348" height="${h - 2}" rx="13" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="2"/>${text(18, h / 2 - 8, words, { size: 21, face: 'Grandstander' })}${text(18, h / 2 + 14, more, { size: 12.5, weight: 500 })}`;
  },
});

export const contestScenes: Record<string, Scene> = {
  contestHome: {
    w: 390,
    h: 420,
    draw: () =>
      `${summit({ peak: 136, foot: 370, lamps: 2, around: true })}${lettering('Đường lên đỉnh Velkor', 195, 84, 21)}`,
  },
  contestDoor: {
    w: 390,
    h: 420,
    draw: () => `${summit({ peak: 116, foot: 350, lamps: null })}${students(282, 0.3)}`,
  },
  contestQuiz: intro(
    'Đố vui lên đỉnh',
    'Nhanh trí một chút, thêm điểm cho trường',
    () =>
      `${at(184, 482, pako({ ...POSES.thinking, ...student, smile: 0.8, gaze: [0.5, -0.8] }), 0.62)}${lamp(3, 330, 240, 60)}`,
    [
      ['5 câu', 'vui là chính', 'school'],
      ['20 giây', 'cho mỗi câu', 'alarm-clock'],
      ['3 trợ giúp', 'khi cần cứu', 'ring-buoy'],
    ],
  ),
  contestPackage: intro(
    'Thêm data, thêm điểm',
    'Một gói mới cho bạn, điểm cho cả trường',
    () => `${at(184, 482, pako({ ...MOODS.success, ...student, hop: 12 }), 0.62)}`,
    [
      ['Chọn gói', 'bạn thích', 'antenna-bars'],
      ['Đăng ký', 'một chạm', 'mobile-phone'],
      ['Nhận điểm', 'ngay tức thì', 'glowing-star'],
    ],
  ),
  contestStep1: step(1, ['Chọn trường', 'của bạn'], 'school', ['#FFD35C', '#FF9A2E'], '#A84A10'),
  contestStep2: step(2, ['Làm nhiệm vụ', 'mỗi tuần'], 'world-map', ['#FF9BDD', '#E83AA4'], '#8E1166'),
  contestStep3: step(3, ['Gom điểm', 'cho trường'], 'glowing-star', ['#A9A4FF', '#6557EA'], '#3B2DAE'),
  contestStep4: step(4, ['Nhận quà', 'cùng nhau'], 'wrapped-gift', ['#7DF0DF', '#17A9A4'], '#0A5C66'),
  contestTrip: trophy('minibus', 'Đi Đà Lạt', 24, 172),
  contestNight: trophy('guitar', 'Đêm nhạc', 19),
  contestTablet: trophy('mobile-phone', 'Máy tính bảng', 19, 136, brightened),
  contestHeadphones: gift('headphone', ['#FF9BDD', '#C04FD0', '#5B4BE0'], '#3B0F6E'),
  contestTea: gift('bubble-tea', ['#FFE3A8', '#FF9F5A', '#D8519E'], '#7A2A10'),
  contestVibe: gift('antenna-bars', ['#8FCBFF', '#4F87FF', '#3A3FB8'], '#1B2A7A'),
  contestWeek: banner('Quay là trúng', 'Lượt quay đang chờ bạn', 100, at(204, 0, wheel(), 0.98)),
  banner3: banner(
    'Đường lên đỉnh',
    'Chọn trường, nhận quà',
    128,
    `${crag(232, 24, 0.8)}${at(304, 124, pako({ ...POSES.waving, ...student }), 0.22)}`,
  ),
};
